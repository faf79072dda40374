// Takes bids for a collectible and refunds whoever is outbid. It never ends.

import "money"

const ERROR_BID_TOO_LOW = 402

struct Storage {
    item: address
    bid: coins
    bidder: address?
}

fun onInternalMessage(in: InMessage) {
    var storage = Storage.fromCell(contract.getData());
    assert (in.valueCoins > storage.bid) throw ERROR_BID_TOO_LOW;
    if (storage.bidder != null) {
        pay(storage.bidder, storage.bid);
    }
    storage.bid = in.valueCoins;
    storage.bidder = in.senderAddress;
    contract.setData(storage.toCell());
}

get fun get_auction_data(): (address, int) {
    val storage = Storage.fromCell(contract.getData());
    return (storage.item, storage.bid);
}
