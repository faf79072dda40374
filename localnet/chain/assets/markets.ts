import { type Address, beginCell, type Cell, contractAddress, toNano } from '@ton/core';
import { contractCode } from '../../contracts/compile';
import type { SandboxChain } from '../SandboxChain';
import { jettonWalletOf } from './jettons';
import { jettonTransfer } from './transfers';

async function place(
  chain: SandboxChain,
  name: string,
  data: Cell,
  balance = toNano('0.1'),
): Promise<Address> {
  const contract = { code: await contractCode(name), data };
  const address = contractAddress(0, contract);
  chain.place(address, contract, balance);
  return address;
}

/** A contract that sells the item once the seller has transferred it there. A buyer sends the price and 0.05 TON. */
export function placeSale(
  chain: SandboxChain,
  item: Address,
  seller: Address,
  price: bigint,
): Promise<Address> {
  const data = beginCell().storeAddress(item).storeAddress(seller).storeCoins(price).storeBit(false);
  return place(chain, 'nft-sale', data.endCell());
}

export function placeAuction(chain: SandboxChain, item: Address): Promise<Address> {
  const data = beginCell().storeAddress(item).storeCoins(0).storeAddress(null);
  return place(chain, 'nft-auction', data.endCell());
}

/** The router pays TON out of its own balance; tokens it must be given. */
export async function placeSwapRouter(chain: SandboxChain): Promise<Address> {
  const router = await place(chain, 'swap-router', beginCell().endCell(), toNano(1_000_000_000));
  chain.directory.enter(router, { name: 'Tideswap' });
  return router;
}

/** So much of a token, by its master, or of TON. */
export interface SwapSide {
  jetton: Address | null;
  amount: bigint;
}

export interface Swap {
  trader: Address;
  given: SwapSide;
  /** An amount of 0 has the router refund what was given. */
  wanted: SwapSide;
}

/** The message that the trader sends to swap. */
export async function swapOrder(chain: SandboxChain, router: Address, { trader, given, wanted }: Swap) {
  const order = beginCell()
    .storeUint(0x73776170, 32)
    .storeAddress(wanted.jetton)
    .storeAddress(wanted.jetton && (await jettonWalletOf(chain, wanted.jetton, router)))
    .storeCoins(wanted.amount)
    .endCell();
  if (!given.jetton) return { to: router, value: given.amount, body: order };
  return {
    to: await jettonWalletOf(chain, given.jetton, trader),
    value: toNano('0.1'),
    body: jettonTransfer(given.amount, { to: router, excessTo: trader, forward: toNano('0.01') }, order),
  };
}
