// One domain: a collectible with records that lapses unless its owner renews it (TEP-62, TEP-81).

import "domain"
import "nft"

struct (0x4eb1f0f9) ChangeRecord {
    queryId: uint64
    category: uint256
    value: RemainingBitsAndRefs
}

type Request = Transfer | ChangeRecord | GetStaticData

fun DomainStorage.load(): DomainStorage {
    return DomainStorage.fromCell(contract.getData());
}

fun DomainStorage.registered(self): Registration {
    assert (self.registration != null) throw ERROR_NO_SUCH_NAME;
    return self.registration.load();
}

// Whatever the owner does with the domain also renews it.
fun DomainStorage.save(mutate self, registration: Registration): void {
    self.registration = registration.toCell();
    self.lastFillUpTime = blockchain.now();
    contract.setData(self.toCell());
}

fun onInternalMessage(in: InMessage) {
    if (in.body.isEmpty()) {
        return;
    }
    var storage = DomainStorage.load();
    if (storage.registration == null) {
        assert (in.senderAddress == storage.collection) throw ERROR_NOT_OUR_COLLECTION;
        storage.save(Registration.fromSlice(in.body));
        return;
    }
    var registration = storage.registration.load();
    val request = lazy Request.fromSlice(in.body);
    match (request) {
        Transfer => {
            assert (in.senderAddress == registration.owner) throw ERROR_NOT_OWNER;
            registration.owner = request.newOwner;
            storage.save(registration);
            announceTransfer(request, in.senderAddress, in.valueCoins, in.originalForwardFee);
        }
        ChangeRecord => {
            assert (in.senderAddress == registration.owner) throw ERROR_NOT_OWNER;
            if (request.value.isEndOfRefs()) {
                registration.records.delete(request.category);
            } else {
                registration.records.set(request.category, request.value.preloadRef());
            }
            storage.save(registration);
        }
        GetStaticData => {
            reportStaticData(request.queryId, storage.index, storage.collection, in.senderAddress);
        }
        else => throw 0xffff
    }
}

get fun get_nft_data(): (bool, int, address, address?, cell?) {
    val storage = DomainStorage.load();
    if (storage.registration == null) {
        return (false, storage.index, storage.collection, null, null);
    }
    val registration = storage.registration.load();
    return (true, storage.index, storage.collection, registration.owner, registration.content);
}

get fun get_domain(): slice {
    return DomainStorage.load().registered().name.beginParse();
}

get fun get_last_fill_up_time(): int {
    return DomainStorage.load().lastFillUpTime;
}

get fun get_editor(): address {
    return DomainStorage.load().registered().owner;
}

get fun dnsresolve(subdomain: slice, category: int): (int, cell?) {
    assert (subdomain.remainingBitsCount() % 8 == 0) throw ERROR_NOT_WHOLE_BYTES;
    assert (subdomain.preloadUint(8) == 0) throw ERROR_NO_SUCH_NAME;
    val records = DomainStorage.load().registered().records;
    val isBelow = !subdomain.isRoot();
    if (category == 0 && !isBelow) {
        return (8, records.toLowLevelDict());
    }
    val record = records.get(isBelow ? "dns_next_resolver".sha256() : category);
    return (8, record.isFound ? record.loadValue() : null);
}
