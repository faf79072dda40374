// What the staking pools share. They validate nothing: a cycle only settles what was asked for until its end.

import "money"

const ERROR_BELOW_MIN_STAKE = 501
const ERROR_NOTHING_STAKED = 502
const ERROR_WRONG_VALUE = 503

const YEAR = 365 * 86400

struct Terms {
    minStake: coins
    // In hundredths of a percent.
    apy: uint16
    cycleLength: uint32
    cycleEnd: uint32
}

struct Member {
    amount: coins = 0
    pendingDeposit: coins = 0
    pendingWithdraw: coins = 0
    readyWithdraw: coins = 0
}

struct NominatorPool {
    terms: Terms
    members: map<address, Member>
}

struct (0x23d421e1) Withdrawn {
    queryId: uint64
}

struct (0x6379636c) EndCycle {}

// The cycle under way ends after this many seconds, and all later ones last as long.
struct (0x6379636d) SetCycle {
    length: uint32
}

// Begins the next cycle and returns the growth of a stake of `scale` in the last one.
// Rounds down, so a cycle that is ended early earns nothing and keeps its end.
fun Terms.endCycle(mutate self, scale: int): int {
    val elapsed = ((blockchain.now() - self.cycleEnd) / self.cycleLength + 1) * self.cycleLength;
    self.cycleEnd += elapsed;
    return mulDivFloor(scale, self.apy * elapsed, 10000 * YEAR);
}

fun Terms.setCycle(mutate self, length: uint32): void {
    self.cycleLength = length;
    self.cycleEnd = blockchain.now() + length;
}

fun NominatorPool.load(): NominatorPool {
    return NominatorPool.fromCell(contract.getData());
}

fun NominatorPool.memberOf(self, owner: address): Member {
    val found = self.members.get(owner);
    return found.isFound ? found.loadValue() : Member {};
}

fun NominatorPool.endCycle(mutate self): void {
    val growth = self.terms.endCycle(ton("1"));
    var entry = self.members.findFirst();
    while (entry.isFound) {
        val member = entry.loadValue();
        val staked = member.amount + member.pendingDeposit;
        val reward = mulDivFloor(member.amount, growth, ton("1"));
        // Whoever takes everything gets the last reward too.
        val leaving = member.pendingWithdraw + (member.pendingWithdraw == staked ? reward : 0);
        self.members.set(entry.getKey(), Member {
            amount: staked + reward - leaving,
            readyWithdraw: member.readyWithdraw + leaving
        });
        entry = self.members.iterateNext(entry);
    }
}

fun payOut(to: address, queryId: uint64, amount: coins): void {
    val payment = createMessage({
        bounce: BounceMode.NoBounce,
        value: amount,
        dest: to,
        body: Withdrawn { queryId }
    });
    payment.send(SEND_MODE_PAY_FEES_SEPARATELY);
}
