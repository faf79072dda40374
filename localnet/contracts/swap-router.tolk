// Keeps what it is sent and pays out what the order names. It trusts the order's quote: this is play money.

import "jetton"

const PAYOUT_GAS = ton("0.05")

struct (0x73776170) Order {
    // The master of the wanted token and the router's wallet for it; both null for TON.
    wanted: address?
    wantedWallet: address?
    // 0 when there is no liquidity: what was sent is refunded.
    payout: coins
}

struct (0x70617921) Payout {}

type Request = Order | TransferNotification

fun payOut(to: address, jettonWallet: address?, amount: coins): void {
    if (jettonWallet == null) {
        val payment = createMessage({ bounce: BounceMode.NoBounce, value: amount, dest: to, body: Payout {} });
        payment.send(SEND_MODE_PAY_FEES_SEPARATELY);
        return;
    }
    val transfer = createMessage({
        bounce: BounceMode.NoBounce,
        value: PAYOUT_GAS,
        dest: jettonWallet,
        body: Transfer {
            queryId: 0,
            amount,
            recipient: to,
            responseTo: contract.getAddress(),
            customPayload: null,
            forwardValue: 1,
            forwardPayload: beginCell().storeBool(false).endCell().beginParse()
        }
    });
    transfer.send(SEND_MODE_PAY_FEES_SEPARATELY);
}

fun Order.fill(self, trader: address, givenWallet: address?, given: coins): void {
    if (self.payout == 0) {
        payOut(trader, givenWallet, given);
    } else {
        payOut(trader, self.wantedWallet, self.payout);
    }
}

fun onInternalMessage(in: InMessage) {
    val request = lazy Request.fromSlice(in.body);
    match (request) {
        Order => {
            request.fill(in.senderAddress, null, in.valueCoins);
        }
        TransferNotification => {
            val order = request.forwardPayload.preloadMaybeRef();
            if (order != null && request.sender != null) {
                Order.fromCell(order).fill(request.sender, in.senderAddress, request.amount);
            }
        }
        // Excesses and top-ups.
        else => {}
    }
}

get fun get_router_data(): int {
    return PAYOUT_GAS;
}
