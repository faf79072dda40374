import {
  type Address,
  beginCell,
  type Cell,
  comment as commentBody,
  contractAddress,
  internal,
  toNano,
} from '@ton/core';
import { contractCode } from '../../contracts/compile';
import { faucetAddress } from '../faucet';
import type { SandboxChain } from '../SandboxChain';
import { onChainContent, pictureUrl } from './metadata';

export interface JettonDescription {
  name: string;
  symbol: string;
  decimals: number;
  description: string;
  picture: string;
}

/** Puts a token's master on the chain, at an address of choice if one is given. Only the faucet may mint. */
export async function placeJetton(
  chain: SandboxChain,
  { decimals, picture, ...texts }: JettonDescription,
  address?: Address,
): Promise<Address> {
  const content = onChainContent({ ...texts, decimals: String(decimals), image: pictureUrl(picture) });
  const data = beginCell()
    .storeCoins(0)
    .storeAddress(faucetAddress)
    .storeRef(content)
    .storeRef(await contractCode('jetton-wallet'))
    .endCell();
  const contract = { code: await contractCode('jetton-master'), data };
  const master = address ?? contractAddress(0, contract);
  chain.place(master, contract, toNano(1));
  return master;
}

/** Has a master make tokens for an owner. */
export function jettonMint(owner: Address, amount: bigint, comment?: string): Cell {
  return beginCell()
    .storeUint(0x642b7d07, 32)
    .storeUint(0, 64)
    .storeCoins(amount)
    .storeAddress(owner)
    .storeCoins(1n)
    .storeMaybeRef(comment ? commentBody(comment) : null)
    .endCell();
}

/** New tokens for the owner, in the token's smallest unit. Resolves once they have arrived. */
export async function mintJetton(
  chain: SandboxChain,
  master: Address,
  owner: Address,
  amount: bigint,
  comment?: string,
): Promise<void> {
  const body = jettonMint(owner, amount, comment);
  await chain.pay([internal({ to: master, value: toNano('0.1'), body })]);
}
