// What every contract here keeps for its storage, so that it isn't frozen.
const STORAGE_RESERVE = ton("0.01")

struct (0xd53276db) Excesses {
    queryId: uint64
}

// Sends on what is left of the incoming money, after the messages before this one.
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
