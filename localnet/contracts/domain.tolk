// What the resolvers and the domains below them share (TEP-81).

const ERROR_NOT_WHOLE_BYTES = 70
const ERROR_NO_SUCH_NAME = 413

struct (0xba93) NextResolver {
    resolver: address
}

struct Registration {
    owner: address
    name: cell
    content: cell
    records: map<uint256, cell>
}

struct DomainStorage {
    // Hash of the name below the collection's own.
    index: uint256
    collection: address
    registration: Cell<Registration>?
    lastFillUpTime: uint32
}

fun domainOf(index: uint256, collection: address, code: cell): AutoDeployAddress {
    return {
        stateInit: {
            code,
            data: DomainStorage { index, collection, registration: null, lastFillUpTime: 0 }.toCell()
        }
    };
}

// Takes the name up to the next zero byte, together with a zero byte before it.
fun slice.loadLabel(mutate self): slice {
    assert (self.remainingBitsCount() % 8 == 0) throw ERROR_NOT_WHOLE_BYTES;
    if (self.preloadUint(8) == 0) {
        self.skipBits(8);
    }
    var bits = 0;
    var rest = self;
    while (rest.loadUint(8) != 0) {
        bits += 8;
    }
    return self.loadBits(bits);
}

fun slice.isRoot(self): bool {
    return self.remainingBitsCount() == 8 && self.preloadUint(8) == 0;
}
