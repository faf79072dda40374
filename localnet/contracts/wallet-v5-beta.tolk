// Takes the place of the wallet's published code, a library that only the real masterchain holds.
// Handles signed transfers and answers the get-methods; leaves out extensions.

import "@stdlib/gas-payments"

const ERROR_WRONG_SEQNO = 33
const ERROR_WRONG_WALLET = 34
const ERROR_WRONG_SIGNATURE = 35
const ERROR_EXPIRED = 36
const ERROR_UNSUPPORTED = 48

const SIGNATURE_BITS = 512

struct Storage {
    seqno: int33
    walletId: uint80
    publicKey: uint256
    extensions: dict
}

fun Storage.load(): Storage {
    return Storage.fromCell(contract.getData());
}

struct Request {
    walletId: uint80
    validUntil: uint32
    seqno: uint32
    isExtended: bool
    actions: cell
}

struct (0x7369676e) SignedExternal {
    request: Request
}

struct (0x73696e74) SignedInternal {
    request: Request
}

fun setActions(actions: cell): void
    asm "c5 POP"

fun Storage.hasSigned(self, request: slice, signature: slice): bool {
    return isSignatureValid(request.hash(), signature, self.publicKey);
}

fun Storage.check(self, request: Request): void {
    assert (request.seqno == self.seqno) throw ERROR_WRONG_SEQNO;
    assert (request.walletId == self.walletId) throw ERROR_WRONG_WALLET;
    assert (request.validUntil > blockchain.now()) throw ERROR_EXPIRED;
}

fun Storage.carryOut(mutate self, request: Request): void {
    self.seqno += 1;
    contract.setData(self.toCell());
    commitContractDataAndActions();
    assert (!request.isExtended) throw ERROR_UNSUPPORTED;
    setActions(request.actions);
}

fun onExternalMessage(body: slice) {
    var storage = Storage.load();
    val signature = body.getLastBits(SIGNATURE_BITS);
    body.removeLastBits(SIGNATURE_BITS);
    val request = SignedExternal.fromSlice(body).request;
    storage.check(request);
    assert (storage.hasSigned(body, signature)) throw ERROR_WRONG_SIGNATURE;
    acceptExternalMessage();
    storage.carryOut(request);
}

// Anyone may bring a signed request, so that someone else can pay for it. All other messages only bring money.
fun onInternalMessage(in: InMessage) {
    var body = in.body;
    if (body.remainingBitsCount() < 32 + SIGNATURE_BITS) {
        return;
    }
    val signature = body.getLastBits(SIGNATURE_BITS);
    body.removeLastBits(SIGNATURE_BITS);
    var storage = Storage.load();
    if (body.preloadUint(32) != 0x73696e74 || !storage.hasSigned(body, signature)) {
        return;
    }
    val request = SignedInternal.fromSlice(body).request;
    storage.check(request);
    storage.carryOut(request);
}

get fun seqno(): int {
    return Storage.load().seqno;
}

get fun get_wallet_id(): int {
    return Storage.load().walletId;
}

get fun get_public_key(): int {
    return Storage.load().publicKey;
}

get fun get_extensions(): dict {
    return Storage.load().extensions;
}

get fun get_is_signature_auth_allowed(): bool {
    return true;
}
