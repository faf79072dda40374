import { type Address, beginCell, type Cell } from '@ton/core';

interface Delivery {
  to: Address;
  /** Who gets back the money that the transfer doesn't use up. */
  leftoverTo: Address;
  /** Money for the new owner, who is only told of the transfer if there is some. */
  forward?: bigint;
}

/** Has the sender's jetton wallet send tokens on (TEP-74). */
export function jettonTransfer(amount: bigint, delivery: Delivery, payload: Cell | null = null): Cell {
  const { to, leftoverTo, forward = 1n } = delivery;
  return beginCell()
    .storeUint(0x0f8a7ea5, 32)
    .storeUint(0, 64)
    .storeCoins(amount)
    .storeAddress(to)
    .storeAddress(leftoverTo)
    .storeBit(false)
    .storeCoins(forward)
    .storeMaybeRef(payload)
    .endCell();
}

/** Has a collectible change hands (TEP-62). */
export function nftTransfer({ to, leftoverTo, forward = 1n }: Delivery): Cell {
  return beginCell()
    .storeUint(0x5fcc3d14, 32)
    .storeUint(0, 64)
    .storeAddress(to)
    .storeAddress(leftoverTo)
    .storeBit(false)
    .storeCoins(forward)
    .storeBit(false)
    .endCell();
}
