// What every contract here keeps for its storage, so that it isn't frozen.
const STORAGE_RESERVE = ton("0.01")

struct (0xd53276db) Excesses {
    queryId: uint64
}

// Returns the unspent gas: the incoming value less the messages before this one.
fun returnExcesses(to: address?, queryId: uint64, incoming: coins): void {
    if (to == null) {
        return;
    }
    reserveGramsOnBalance(
        max(contract.getOriginalBalance() - incoming, STORAGE_RESERVE),
        RESERVE_MODE_AT_MOST
    );
    val excesses = createMessage({
        bounce: BounceMode.NoBounce,
        value: 0,
        dest: to,
        body: Excesses { queryId }
    });
    excesses.send(SEND_MODE_CARRY_ALL_BALANCE | SEND_MODE_IGNORE_ERRORS);
}

// Sends a plain transfer that doesn't bounce.
fun pay(to: address, value: coins): void {
    createMessage({ bounce: BounceMode.NoBounce, value, dest: to }).send(SEND_MODE_PAY_FEES_SEPARATELY);
}
