// The names below one top-level name: registers them and finds them (TEP-62, TEP-81).

import "domain"

const ERROR_NOT_ADMIN = 401

struct Storage {
    admin: address
    content: cell
    domainCode: cell
}

struct (0x00000001) Register {
    queryId: uint64
    registration: Cell<Registration>
}

fun Storage.load(): Storage {
    return Storage.fromCell(contract.getData());
}

fun Storage.domainOf(self, index: uint256): AutoDeployAddress {
    return domainOf(index, contract.getAddress(), self.domainCode);
}

fun onInternalMessage(in: InMessage) {
    if (in.body.isEmpty()) {
        return;
    }
    val storage = Storage.load();
    assert (in.senderAddress == storage.admin) throw ERROR_NOT_ADMIN;
    val request = Register.fromSlice(in.body);
    val registration = request.registration.load();
    val delivery = createMessage({
        bounce: BounceMode.NoBounce,
        value: 0,
        dest: storage.domainOf(registration.name.beginParse().bitsHash()),
        body: registration
    });
    delivery.send(SEND_MODE_CARRY_ALL_REMAINING_MESSAGE_VALUE);
}

get fun get_collection_data(): (int, cell, address) {
    val storage = Storage.load();
    return (-1, storage.content, storage.admin);
}

get fun get_nft_address_by_index(index: int): address {
    return Storage.load().domainOf(index).calculateAddress();
}

get fun get_nft_content(index: int, content: cell): cell {
    return content;
}

get fun dnsresolve(subdomain: slice, category: int): (int, cell?) {
    if (subdomain.isRoot()) {
        return (8, null);
    }
    val asked = subdomain.remainingBitsCount();
    val index = subdomain.loadLabel().bitsHash();
    val resolver = Storage.load().domainOf(index).calculateAddress();
    return (asked - subdomain.remainingBitsCount(), NextResolver { resolver }.toCell());
}
