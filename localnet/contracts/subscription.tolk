// A wallet plugin that asks its wallet for a payment once in every period, and hands it to the merchant.

import "@stdlib/gas-payments"
import "money"

const ERROR_NOT_OUR_WALLET = 401
const ERROR_NOT_DUE = 403

struct Storage {
    wallet: address
    beneficiary: address
    amount: coins
    period: uint32
    lastPaymentTime: uint32
}

struct (0x706c7567) PaymentRequest {
    queryId: uint64
    amount: coins
    extraCurrencies: cell?
}

const OP_PAYMENT = 0xf06c7567
const OP_DESTRUCT = 0x64737472

fun onExternalMessage() {
    val storage = Storage.fromCell(contract.getData());
    assert (blockchain.now() >= storage.lastPaymentTime + storage.period) throw ERROR_NOT_DUE;
    acceptExternalMessage();
    val request = createMessage({
        bounce: BounceMode.Only256BitsOfBody,
        value: STORAGE_RESERVE,
        dest: storage.wallet,
        body: PaymentRequest { queryId: 0, amount: storage.amount, extraCurrencies: null }
    });
    request.send(SEND_MODE_PAY_FEES_SEPARATELY);
}

fun onInternalMessage(in: InMessage) {
    var storage = Storage.fromCell(contract.getData());
    assert (in.senderAddress == storage.wallet) throw ERROR_NOT_OUR_WALLET;
    val operation = in.body.preloadUint(32);
    assert (operation == OP_PAYMENT || operation == OP_DESTRUCT) throw 0xffff;
    val payment = createMessage({ bounce: BounceMode.NoBounce, value: 0, dest: storage.beneficiary });
    if (operation == OP_DESTRUCT) {
        payment.send(SEND_MODE_CARRY_ALL_BALANCE | SEND_MODE_DESTROY);
        return;
    }
    reserveGramsOnBalance(5 * STORAGE_RESERVE, RESERVE_MODE_AT_MOST);
    payment.send(SEND_MODE_CARRY_ALL_BALANCE);
    storage.lastPaymentTime = blockchain.now();
    contract.setData(storage.toCell());
}
