// Gives tokens for a stake, at a rate that grows with every cycle, and takes them back at the rate of the moment.

import "jetton"
import "money"
import "staking"

const FEE = ton("1")
const MINT_VALUE = ton("0.1")

struct Storage {
    terms: Terms
    // The token's master, whose admin this pool is.
    master: address
    // What a token is worth.
    rate: coins
    withdrawals: map<address, coins>
}

struct (0x47d54391) Deposit {
    queryId: uint64
    partner: uint64
}

type Request = Deposit | BurnNotification | EndCycle | SetCycle | Excesses

fun Storage.load(): Storage {
    return Storage.fromCell(contract.getData());
}

fun Storage.withdrawalOf(self, owner: address): coins {
    val found = self.withdrawals.get(owner);
    return found.isFound ? found.loadValue() : 0;
}

fun Storage.payAll(mutate self): void {
    var entry = self.withdrawals.findFirst();
    while (entry.isFound) {
        payOut(entry.getKey(), 0, entry.loadValue());
        self.withdrawals.delete(entry.getKey());
        entry = self.withdrawals.findFirst();
    }
}

fun onInternalMessage(in: InMessage) {
    var storage = Storage.load();
    val request = lazy Request.fromSlice(in.body);
    match (request) {
        Deposit => {
            assert (in.valueCoins >= storage.terms.minStake + FEE) throw ERROR_BELOW_MIN_STAKE;
            val order = createMessage({
                bounce: BounceMode.NoBounce,
                value: MINT_VALUE,
                dest: storage.master,
                body: Mint {
                    queryId: request.queryId,
                    amount: mulDivFloor(in.valueCoins - FEE, ton("1"), storage.rate),
                    recipient: in.senderAddress,
                    forwardValue: 1,
                    forwardPayload: beginCell().storeBool(false).endCell().beginParse()
                }
            });
            order.send(SEND_MODE_PAY_FEES_SEPARATELY);
        }
        BurnNotification => {
            assert (in.senderAddress == storage.master) throw ERROR_NOTHING_STAKED;
            val value = mulDivFloor(request.amount, storage.rate, ton("1"));
            storage.withdrawals.set(request.owner, storage.withdrawalOf(request.owner) + value);
            returnExcesses(request.responseTo, request.queryId, in.valueCoins);
        }
        EndCycle => {
            storage.rate += storage.terms.endCycle(storage.rate);
            storage.payAll();
        }
        SetCycle => {
            storage.terms.setCycle(request.length);
        }
        Excesses => {}
        else => throw 0xffff
    }
    contract.setData(storage.toCell());
}

get fun get_pool_data(): (int, Terms) {
    return (2, Storage.load().terms);
}

// The stake itself is held in tokens.
get fun get_member(owner: address): Member {
    return Member { pendingWithdraw: Storage.load().withdrawalOf(owner) };
}

get fun get_rate(): int {
    return Storage.load().rate;
}

get fun get_master(): address {
    return Storage.load().master;
}
