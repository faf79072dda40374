// Knows the collection of each top-level name (TEP-81).

import "domain"

struct Storage {
    collections: map<uint256, address>
}

get fun dnsresolve(subdomain: slice, category: int): (int, cell?) {
    if (subdomain.isRoot()) {
        return (8, null);
    }
    val asked = subdomain.remainingBitsCount();
    val index = subdomain.loadLabel().bitsHash();
    val collection = Storage.fromCell(contract.getData()).collections.get(index);
    if (!collection.isFound) {
        return (0, null);
    }
    return (asked - subdomain.remainingBitsCount(), NextResolver { resolver: collection.loadValue() }.toCell());
}

fun onInternalMessage(in: InMessage) {
}
