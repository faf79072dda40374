// Storage and first message of a collectible, which its collection writes.

struct Holding {
    owner: address
    content: cell
}

struct ItemStorage {
    index: uint256
    // Absent for an item that stands alone.
    collection: address?
    // Absent until the collection has handed the item over, so that the address depends on the index alone.
    holding: Cell<Holding>?
}

fun itemOf(index: uint256, collection: address, code: cell): AutoDeployAddress {
    return {
        stateInit: {
            code,
            data: ItemStorage { index, collection, holding: null }.toCell()
        }
    };
}
