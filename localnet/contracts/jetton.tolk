// Messages and addresses that a token's master and its wallets share (TEP-74).

// What a token does beyond the standard, the same for all of its wallets.
struct Rules {
    isTransferable: bool
    // Tokens that are minted before this time can't be moved until then.
    lockedUntil: uint32
    // A compressed token: an owner claims this much with the custom payload of a first transfer.
    airdrop: coins
}

struct WalletStorage {
    balance: coins
    owner: address
    master: address
    rules: Cell<Rules>
    locked: coins = 0
    isClaimed: bool = false
}

struct (0x642b7d07) Mint {
    queryId: uint64
    amount: coins
    recipient: address
    forwardValue: coins
    forwardPayload: RemainingBitsAndRefs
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

fun walletOf(owner: address, master: address, rules: Cell<Rules>, code: cell): AutoDeployAddress {
    return {
        stateInit: {
            code,
            data: WalletStorage { balance: 0, owner, master, rules }.toCell()
        }
    };
}
