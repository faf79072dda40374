// What items share, collectibles and domains alike (TEP-62).

import "money"

const ERROR_NOT_OWNER = 401
const ERROR_VALUE_TOO_LOW = 402
const ERROR_NOT_OUR_COLLECTION = 405

const TRANSFER_GAS = ton("0.006")

struct (0x5fcc3d14) Transfer {
    queryId: uint64
    newOwner: address
    responseTo: address?
    customPayload: cell?
    forwardValue: coins
    forwardPayload: RemainingBitsAndRefs
}

struct (0x05138d91) OwnershipAssigned {
    queryId: uint64
    previousOwner: address
    forwardPayload: RemainingBitsAndRefs
}

struct (0x2fcb26a2) GetStaticData {
    queryId: uint64
}

struct (0x8b771735) ReportStaticData {
    queryId: uint64
    index: uint256
    collection: address?
}

// Tells the new owner and returns the excess.
fun announceTransfer(request: Transfer, previousOwner: address, incoming: coins, forwardFee: coins): void {
    val cost = request.forwardValue + 2 * forwardFee + TRANSFER_GAS;
    assert (incoming > cost) throw ERROR_VALUE_TOO_LOW;
    if (request.forwardValue > 0) {
        val notification = createMessage({
            bounce: BounceMode.NoBounce,
            value: request.forwardValue,
            dest: request.newOwner,
            body: OwnershipAssigned {
                queryId: request.queryId,
                previousOwner,
                forwardPayload: request.forwardPayload
            }
        });
        notification.send(SEND_MODE_PAY_FEES_SEPARATELY);
    }
    returnExcesses(request.responseTo, request.queryId, incoming);
}

fun reportStaticData(queryId: uint64, index: uint256, collection: address?, to: address): void {
    val report = createMessage({
        bounce: BounceMode.NoBounce,
        value: 0,
        dest: to,
        body: ReportStaticData { queryId, index, collection }
    });
    report.send(SEND_MODE_CARRY_ALL_REMAINING_MESSAGE_VALUE);
}
