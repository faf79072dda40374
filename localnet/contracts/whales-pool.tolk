// A nominator pool whose members collect their withdrawals themselves.

import "money"
import "staking"

const WITHDRAWAL_VALUE = ton("0.2")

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

type Request = Deposit | Withdraw | EndCycle | SetCycle

fun onInternalMessage(in: InMessage) {
    var pool = NominatorPool.load();
    var member = pool.memberOf(in.senderAddress);
    val request = lazy Request.fromSlice(in.body);
    match (request) {
        Deposit => {
            assert (in.valueCoins >= pool.terms.minStake) throw ERROR_BELOW_MIN_STAKE;
            member.pendingDeposit += in.valueCoins;
            pool.members.set(in.senderAddress, member);
        }
        Withdraw => {
            assert (in.valueCoins == WITHDRAWAL_VALUE) throw ERROR_WRONG_VALUE;
            val total = member.amount + member.pendingDeposit + member.readyWithdraw;
            val wanted = request.amount == 0 ? total : request.amount;
            assert (wanted > 0 && wanted <= total) throw ERROR_NOTHING_STAKED;
            // What is ready goes out at once. The rest replaces the withdrawal that was asked for before.
            val payment = min(wanted, member.readyWithdraw);
            if (payment > 0) {
                payOut(in.senderAddress, request.queryId, payment);
                member.readyWithdraw -= payment;
            }
            if (wanted > payment) {
                member.pendingWithdraw = wanted - payment;
            }
            // The payment has left the balance too.
            returnExcesses(in.senderAddress, request.queryId, in.valueCoins + payment);
            pool.members.set(in.senderAddress, member);
        }
        EndCycle => {
            pool.endCycle();
        }
        SetCycle => {
            pool.terms.setCycle(request.length);
        }
        else => throw 0xffff
    }
    contract.setData(pool.toCell());
}

get fun get_pool_data(): (int, Terms) {
    return (0, NominatorPool.load().terms);
}

get fun get_member(owner: address): Member {
    return NominatorPool.load().memberOf(owner);
}
