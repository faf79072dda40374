// One collectible (TEP-62).

import "collectible"
import "nft"

type Request = Transfer | GetStaticData

fun ItemStorage.load(): ItemStorage {
    return ItemStorage.fromCell(contract.getData());
}

fun onInternalMessage(in: InMessage) {
    if (in.body.isEmpty()) {
        return;
    }
    var storage = ItemStorage.load();
    if (storage.holding == null) {
        assert (storage.collection != null && in.senderAddress == storage.collection) throw ERROR_NOT_OUR_COLLECTION;
        storage.holding = Holding.fromSlice(in.body).toCell();
        contract.setData(storage.toCell());
        return;
    }
    val request = lazy Request.fromSlice(in.body);
    match (request) {
        Transfer => {
            var holding = storage.holding.load();
            assert (in.senderAddress == holding.owner) throw ERROR_NOT_OWNER;
            holding.owner = request.newOwner;
            storage.holding = holding.toCell();
            contract.setData(storage.toCell());
            announceTransfer(request, in.senderAddress, in.valueCoins, in.originalForwardFee);
        }
        GetStaticData => {
            reportStaticData(request.queryId, storage.index, storage.collection, in.senderAddress);
        }
        else => throw 0xffff
    }
}

get fun get_nft_data(): (bool, int, address?, address?, cell?) {
    val storage = ItemStorage.load();
    if (storage.holding == null) {
        return (false, storage.index, storage.collection, null, null);
    }
    val holding = storage.holding.load();
    return (true, storage.index, storage.collection, holding.owner, holding.content);
}
