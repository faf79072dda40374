// A nominator pool that validates nothing: deposits, withdrawals and rewards are settled when a cycle ends.

import "money"

const ERROR_BELOW_MIN_STAKE = 501
const ERROR_NOTHING_STAKED = 502

const YEAR = 365 * 86400

struct Member {
    amount: coins = 0
    pendingDeposit: coins = 0
    pendingWithdraw: coins = 0
    readyWithdraw: coins = 0
}

struct Storage {
    minStake: coins
    // In hundredths of a percent.
    apy: uint16
    cycleLength: uint32
    cycleEnd: uint32
    members: map<address, Member>
}

struct (0x7bcd1fef) Deposit {
    queryId: uint64
    gasLimit: coins
}

struct (0xda803efd) Withdraw {
    queryId: uint64
    gasLimit: coins
    // 0 for everything.
    amount: coins
}

struct (0x23d421e1) Withdrawn {
    queryId: uint64
}

struct (0x6379636c) EndCycle {}

type Request = Deposit | Withdraw | EndCycle

fun Storage.load(): Storage {
    return Storage.fromCell(contract.getData());
}

fun Storage.memberOf(self, owner: address): Member {
    val found = self.members.get(owner);
    return found.isFound ? found.loadValue() : Member {};
}

fun Storage.endCycles(mutate self): void {
    // Rounds down, so a cycle that is ended early earns nothing and keeps its end.
    val elapsed = ((blockchain.now() - self.cycleEnd) / self.cycleLength + 1) * self.cycleLength;
    self.cycleEnd += elapsed;
    var entry = self.members.findFirst();
    while (entry.isFound) {
        val member = entry.loadValue();
        val reward = mulDivFloor(member.amount, self.apy * elapsed, 10000 * YEAR);
        self.members.set(entry.getKey(), Member {
            amount: member.amount + reward + member.pendingDeposit - member.pendingWithdraw,
            readyWithdraw: member.readyWithdraw + member.pendingWithdraw
        });
        entry = self.members.iterateNext(entry);
    }
}

fun onInternalMessage(in: InMessage) {
    var storage = Storage.load();
    var member = storage.memberOf(in.senderAddress);
    val request = lazy Request.fromSlice(in.body);
    match (request) {
        Deposit => {
            assert (in.valueCoins >= storage.minStake) throw ERROR_BELOW_MIN_STAKE;
            member.pendingDeposit += in.valueCoins;
            storage.members.set(in.senderAddress, member);
        }
        Withdraw => {
            if (member.readyWithdraw > 0) {
                val payment = createMessage({
                    bounce: BounceMode.NoBounce,
                    value: member.readyWithdraw,
                    dest: in.senderAddress,
                    body: Withdrawn { queryId: request.queryId }
                });
                payment.send(SEND_MODE_PAY_FEES_SEPARATELY);
                // The payout has left the balance too.
                returnExcesses(in.senderAddress, request.queryId, in.valueCoins + member.readyWithdraw);
                member.readyWithdraw = 0;
            } else {
                val staked = member.amount + member.pendingDeposit;
                assert (staked > 0) throw ERROR_NOTHING_STAKED;
                member.pendingWithdraw = request.amount == 0 ? staked : min(request.amount, staked);
                returnExcesses(in.senderAddress, request.queryId, in.valueCoins);
            }
            storage.members.set(in.senderAddress, member);
        }
        EndCycle => {
            storage.endCycles();
        }
        else => throw 0xffff
    }
    contract.setData(storage.toCell());
}

get fun get_pool_data(): (int, int, int, int) {
    val storage = Storage.load();
    return (storage.minStake, storage.apy, storage.cycleEnd - storage.cycleLength, storage.cycleEnd);
}

get fun get_member(owner: address): Member {
    return Storage.load().memberOf(owner);
}
