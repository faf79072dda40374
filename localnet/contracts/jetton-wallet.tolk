// Holds one owner's tokens of one kind (TEP-74).

import "jetton"
import "money"

const ERROR_NOT_OWNER = 705
const ERROR_BALANCE_TOO_LOW = 706
const ERROR_NOT_OUR_WALLET = 707
const ERROR_VALUE_TOO_LOW = 709
const ERROR_NOT_TRANSFERABLE = 710

// Enough gas for the sender's wallet and the recipient's.
const TRANSFER_GAS = ton("0.012")

type Request = Transfer | InternalTransfer | Burn

fun WalletStorage.load(): WalletStorage {
    return WalletStorage.fromCell(contract.getData());
}

fun WalletStorage.save(self): void {
    contract.setData(self.toCell());
}

fun WalletStorage.take(mutate self, amount: coins, sender: address): void {
    assert (sender == self.owner) throw ERROR_NOT_OWNER;
    val locked = blockchain.now() < self.rules.load().lockedUntil ? self.locked as int : 0;
    assert (amount <= self.balance - locked) throw ERROR_BALANCE_TOO_LOW;
    self.balance -= amount;
    self.save();
}

fun onInternalMessage(in: InMessage) {
    if (in.body.isEmpty()) {
        return;
    }
    var storage = WalletStorage.load();
    val request = lazy Request.fromSlice(in.body);
    match (request) {
        Transfer => {
            val rules = storage.rules.load();
            assert (rules.isTransferable) throw ERROR_NOT_TRANSFERABLE;
            if (request.customPayload != null && !storage.isClaimed) {
                storage.balance += rules.airdrop;
                storage.isClaimed = true;
            }
            storage.take(request.amount, in.senderAddress);
            val cost = request.forwardValue + 2 * in.originalForwardFee + TRANSFER_GAS + STORAGE_RESERVE;
            assert (in.valueCoins > cost) throw ERROR_VALUE_TOO_LOW;
            val delivery = createMessage({
                bounce: BounceMode.Only256BitsOfBody,
                value: 0,
                dest: walletOf(request.recipient, storage.master, storage.rules, contract.getCode()),
                body: InternalTransfer {
                    queryId: request.queryId,
                    amount: request.amount,
                    sender: storage.owner,
                    responseTo: request.responseTo,
                    forwardValue: request.forwardValue,
                    forwardPayload: request.forwardPayload
                }
            });
            delivery.send(SEND_MODE_CARRY_ALL_REMAINING_MESSAGE_VALUE);
        }
        InternalTransfer => {
            if (in.senderAddress != storage.master) {
                assert (request.sender != null) throw ERROR_NOT_OUR_WALLET;
                val wallet = walletOf(request.sender, storage.master, storage.rules, contract.getCode()).calculateAddress();
                assert (in.senderAddress == wallet) throw ERROR_NOT_OUR_WALLET;
            } else if (blockchain.now() < storage.rules.load().lockedUntil) {
                storage.locked += request.amount;
            }
            storage.balance += request.amount;
            storage.save();
            if (request.forwardValue > 0) {
                val notification = createMessage({
                    bounce: BounceMode.NoBounce,
                    value: request.forwardValue,
                    dest: storage.owner,
                    body: TransferNotification {
                        queryId: request.queryId,
                        amount: request.amount,
                        sender: request.sender,
                        forwardPayload: request.forwardPayload
                    }
                });
                notification.send(SEND_MODE_PAY_FEES_SEPARATELY);
            }
            returnExcesses(request.responseTo, request.queryId, in.valueCoins);
        }
        Burn => {
            storage.take(request.amount, in.senderAddress);
            val notification = createMessage({
                bounce: BounceMode.Only256BitsOfBody,
                value: 0,
                dest: storage.master,
                body: BurnNotification {
                    queryId: request.queryId,
                    amount: request.amount,
                    owner: storage.owner,
                    responseTo: request.responseTo
                }
            });
            notification.send(SEND_MODE_CARRY_ALL_REMAINING_MESSAGE_VALUE);
        }
        else => throw 0xffff
    }
}

// Tokens that couldn't be delivered or burnt come back.
fun onBouncedMessage(in: InMessageBounced) {
    in.bouncedBody.skipBouncedPrefix();
    in.bouncedBody.skipBits(32 + 64);
    var storage = WalletStorage.load();
    storage.balance += in.bouncedBody.loadCoins();
    storage.save();
}

get fun get_lock(): (int, int) {
    val storage = WalletStorage.load();
    return (storage.locked, storage.rules.load().lockedUntil);
}

get fun is_claimed(): bool {
    return WalletStorage.load().isClaimed;
}

get fun get_wallet_data(): (int, address, address, cell) {
    val storage = WalletStorage.load();
    return (storage.balance, storage.owner, storage.master, contract.getCode());
}
