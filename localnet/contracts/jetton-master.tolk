// A kind of token: knows how many there are, describes them and vouches for the wallets that hold them (TEP-74).

import "jetton"
import "money"

const ERROR_NOT_ADMIN = 73
const ERROR_NOT_OUR_WALLET = 74

struct Storage {
    totalSupply: coins
    admin: address
    content: cell
    walletCode: cell
    rules: Cell<Rules>
    // The admin hears of every burn, and returns the excess itself.
    isRedeemable: bool
}

type Request = Mint | BurnNotification

fun Storage.load(): Storage {
    return Storage.fromCell(contract.getData());
}

fun Storage.walletOf(self, owner: address): AutoDeployAddress {
    return walletOf(owner, contract.getAddress(), self.rules, self.walletCode);
}

fun onInternalMessage(in: InMessage) {
    if (in.body.isEmpty()) {
        return;
    }
    var storage = Storage.load();
    val request = lazy Request.fromSlice(in.body);
    match (request) {
        Mint => {
            assert (in.senderAddress == storage.admin) throw ERROR_NOT_ADMIN;
            storage.totalSupply += request.amount;
            val delivery = createMessage({
                bounce: BounceMode.Only256BitsOfBody,
                value: 0,
                dest: storage.walletOf(request.recipient),
                body: InternalTransfer {
                    queryId: request.queryId,
                    amount: request.amount,
                    sender: null,
                    responseTo: in.senderAddress,
                    forwardValue: request.forwardValue,
                    forwardPayload: request.forwardPayload
                }
            });
            delivery.send(SEND_MODE_CARRY_ALL_REMAINING_MESSAGE_VALUE);
        }
        BurnNotification => {
            val wallet = storage.walletOf(request.owner).calculateAddress();
            assert (in.senderAddress == wallet) throw ERROR_NOT_OUR_WALLET;
            storage.totalSupply -= request.amount;
            if (storage.isRedeemable) {
                val notification = createMessage({
                    bounce: BounceMode.NoBounce,
                    value: 0,
                    dest: storage.admin,
                    body: request
                });
                notification.send(SEND_MODE_CARRY_ALL_REMAINING_MESSAGE_VALUE);
            } else {
                returnExcesses(request.responseTo, request.queryId, in.valueCoins);
            }
        }
        else => throw 0xffff
    }
    contract.setData(storage.toCell());
}

fun onBouncedMessage(in: InMessageBounced) {
    in.bouncedBody.skipBouncedPrefix();
    in.bouncedBody.skipBits(32 + 64);
    var storage = Storage.load();
    storage.totalSupply -= in.bouncedBody.loadCoins();
    contract.setData(storage.toCell());
}

get fun get_jetton_data(): (int, bool, address, cell, cell) {
    val storage = Storage.load();
    return (storage.totalSupply, true, storage.admin, storage.content, storage.walletCode);
}

get fun get_wallet_address(owner: address): address {
    return Storage.load().walletOf(owner).calculateAddress();
}
