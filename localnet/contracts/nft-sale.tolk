// Holds a collectible and sells it at a fixed price to whoever pays.

import "money"
import "nft"

const ERROR_SOLD = 403
const ITEM_GAS = ton("0.05")

struct Storage {
    item: address
    seller: address
    price: coins
    isSold: bool
}

fun onInternalMessage(in: InMessage) {
    var storage = Storage.fromCell(contract.getData());
    if (in.senderAddress == storage.item) {
        return;
    }
    assert (!storage.isSold) throw ERROR_SOLD;
    assert (in.valueCoins >= storage.price + ITEM_GAS) throw ERROR_VALUE_TOO_LOW;
    storage.isSold = true;
    contract.setData(storage.toCell());

    pay(storage.seller, storage.price);
    val handover = createMessage({
        bounce: BounceMode.NoBounce,
        value: in.valueCoins - storage.price,
        dest: storage.item,
        body: Transfer {
            queryId: 0,
            newOwner: in.senderAddress,
            responseTo: in.senderAddress,
            customPayload: null,
            forwardValue: 1,
            forwardPayload: beginCell().storeBool(false).endCell().beginParse()
        }
    });
    handover.send(SEND_MODE_REGULAR);
}

get fun get_sale_data(): (address, address, int) {
    val storage = Storage.fromCell(contract.getData());
    return (storage.item, storage.seller, storage.price);
}
