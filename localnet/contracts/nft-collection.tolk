// A series of collectibles: makes them and vouches for them (TEP-62).

import "collectible"
import "money"

const ERROR_NOT_ADMIN = 401

struct Storage {
    admin: address
    nextIndex: uint256
    content: cell
    itemCode: cell
}

struct (0x00000001) Mint {
    queryId: uint64
    item: Cell<Holding>
}

fun Storage.load(): Storage {
    return Storage.fromCell(contract.getData());
}

fun onInternalMessage(in: InMessage) {
    if (in.body.isEmpty()) {
        return;
    }
    var storage = Storage.load();
    assert (in.senderAddress == storage.admin) throw ERROR_NOT_ADMIN;
    val request = Mint.fromSlice(in.body);
    val delivery = createMessage({
        bounce: BounceMode.NoBounce,
        value: 0,
        dest: itemOf(storage.nextIndex, contract.getAddress(), storage.itemCode),
        body: request.item.load()
    });
    delivery.send(SEND_MODE_CARRY_ALL_REMAINING_MESSAGE_VALUE);
    storage.nextIndex += 1;
    contract.setData(storage.toCell());
}

get fun get_collection_data(): (int, cell, address) {
    val storage = Storage.load();
    return (storage.nextIndex, storage.content, storage.admin);
}

get fun get_nft_address_by_index(index: int): address {
    return itemOf(index, contract.getAddress(), Storage.load().itemCode).calculateAddress();
}

get fun get_nft_content(index: int, content: cell): cell {
    return content;
}
