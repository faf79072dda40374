// Messages and addresses that a token's master and its wallets share (TEP-74).

struct WalletStorage {
    balance: coins
    owner: address
    master: address
}

struct (0x0f8a7ea5) Transfer {
    queryId: uint64
    amount: coins
    recipient: address
    responseTo: address?
    customPayload: cell?
    forwardValue: coins
    forwardPayload: RemainingBitsAndRefs
}

struct (0x178d4519) InternalTransfer {
    queryId: uint64
    amount: coins
    sender: address?
    responseTo: address?
    forwardValue: coins
    forwardPayload: RemainingBitsAndRefs
}

struct (0x7362d09c) TransferNotification {
    queryId: uint64
    amount: coins
    sender: address?
    forwardPayload: RemainingBitsAndRefs
}

struct (0x595f07bc) Burn {
    queryId: uint64
    amount: coins
    responseTo: address?
    customPayload: cell?
}

struct (0x7bdd97de) BurnNotification {
    queryId: uint64
    amount: coins
    owner: address
    responseTo: address?
}

fun walletOf(owner: address, master: address, code: cell): AutoDeployAddress {
    return {
        stateInit: {
            code,
            data: WalletStorage { balance: 0, owner, master }.toCell()
        }
    };
}
