// A nominator pool that takes its orders as comments, and pays withdrawals out by itself when a cycle ends.

import "money"
import "staking"

const FEE = ton("1")

// The comments "d" and "w".
struct (0x0000000064) Deposit {}
struct (0x0000000077) Withdraw {}

type Request = Deposit | Withdraw | EndCycle | SetCycle

fun NominatorPool.payAll(mutate self): void {
    var entry = self.members.findFirst();
    while (entry.isFound) {
        var member = entry.loadValue();
        if (member.readyWithdraw > 0) {
            payOut(entry.getKey(), 0, member.readyWithdraw);
            member.readyWithdraw = 0;
            self.members.set(entry.getKey(), member);
        }
        entry = self.members.iterateNext(entry);
    }
}

fun onInternalMessage(in: InMessage) {
    var pool = NominatorPool.load();
    var member = pool.memberOf(in.senderAddress);
    val request = lazy Request.fromSlice(in.body);
    match (request) {
        Deposit => {
            assert (in.valueCoins >= pool.terms.minStake) throw ERROR_BELOW_MIN_STAKE;
            member.pendingDeposit += in.valueCoins - FEE;
            pool.members.set(in.senderAddress, member);
        }
        Withdraw => {
            assert (in.valueCoins >= FEE) throw ERROR_WRONG_VALUE;
            member.pendingWithdraw = member.amount + member.pendingDeposit;
            assert (member.pendingWithdraw > 0) throw ERROR_NOTHING_STAKED;
            returnExcesses(in.senderAddress, 0, in.valueCoins);
            pool.members.set(in.senderAddress, member);
        }
        EndCycle => {
            pool.endCycle();
            pool.payAll();
        }
        SetCycle => {
            pool.terms.setCycle(request.length);
        }
        else => throw 0xffff
    }
    contract.setData(pool.toCell());
}

get fun get_pool_data(): (int, Terms) {
    return (1, NominatorPool.load().terms);
}

get fun get_member(owner: address): Member {
    return NominatorPool.load().memberOf(owner);
}
