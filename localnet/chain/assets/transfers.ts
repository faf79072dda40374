import { type Address, beginCell, type Cell } from '@ton/core';

interface Delivery {
  to: Address;
  /** Who gets the unspent gas. */
  excessTo: Address;
  /** Money for the new owner, who is only told of the transfer if there is some. */
  forward?: bigint;
  /** What a compressed token needs to be claimed. */
  customPayload?: Cell;
}

/** Has the sender's jetton wallet send tokens on (TEP-74). */
export function jettonTransfer(amount: bigint, delivery: Delivery, payload: Cell | null = null): Cell {
  const { to, excessTo, forward = 1n, customPayload } = delivery;
  return beginCell()
    .storeUint(0x0f8a7ea5, 32)
    .storeUint(0, 64)
    .storeCoins(amount)
    .storeAddress(to)
    .storeAddress(excessTo)
    .storeMaybeRef(customPayload)
    .storeCoins(forward)
    .storeMaybeRef(payload)
    .endCell();
}

/** Has the sender's jetton wallet burn tokens (TEP-74). */
export function jettonBurn(amount: bigint, excessTo: Address): Cell {
  return beginCell()
    .storeUint(0x595f07bc, 32)
    .storeUint(0, 64)
    .storeCoins(amount)
    .storeAddress(excessTo)
    .storeBit(false)
    .endCell();
}

/** Has a collectible change hands (TEP-62). */
export function nftTransfer({ to, excessTo, forward = 1n }: Delivery): Cell {
  return beginCell()
    .storeUint(0x5fcc3d14, 32)
    .storeUint(0, 64)
    .storeAddress(to)
    .storeAddress(excessTo)
    .storeBit(false)
    .storeCoins(forward)
    .storeBit(false)
    .endCell();
}
