import { type Address, beginCell, contractAddress, internal, type MessageRelaxed, toNano } from '@ton/core';
import { contractCode } from '../../contracts/compile';
import type { DirectoryEntry } from '../Directory';
import { faucetAddress } from '../faucet';
import type { SandboxChain } from '../SandboxChain';
import { onChainContent } from './metadata';
import { nftTransfer } from './transfers';

/** Texts by their names in TEP-64; lists and records as JSON text. */
export type NftMetadata = Readonly<Record<string, string>>;

/** Puts a collection on the chain, at an address of choice if one is given. Only the faucet may mint. */
export async function placeCollection(
  chain: SandboxChain,
  metadata: NftMetadata,
  { address, trust = 'whitelist' }: { address?: Address; trust?: DirectoryEntry['trust'] | 'none' } = {},
): Promise<Address> {
  const data = beginCell()
    .storeAddress(faucetAddress)
    .storeUint(0, 256)
    .storeRef(onChainContent(metadata))
    .storeRef(await contractCode('nft-item'))
    .endCell();
  const contract = { code: await contractCode('nft-collection'), data };
  const collection = address ?? contractAddress(0, contract);
  chain.place(collection, contract, toNano(1));
  if (trust !== 'none') chain.directory.enter(collection, { trust });
  return collection;
}

/** Has a collection deploy its next item; the faucet must send it. The owner gets no message. */
export function nftMint(collection: Address, owner: Address, metadata: NftMetadata): MessageRelaxed {
  const holding = beginCell().storeAddress(owner).storeRef(onChainContent(metadata)).endCell();
  const body = beginCell().storeUint(1, 32).storeUint(0, 64).storeRef(holding).endCell();
  return internal({ to: collection, value: toNano('0.1'), body });
}

/** A new item, sent to the owner as a gift from the faucet. Resolves with its address once it has arrived. */
export async function mintNft(
  chain: SandboxChain,
  collection: Address,
  owner: Address,
  metadata: NftMetadata,
): Promise<Address> {
  const { transactions } = await chain.pay([nftMint(collection, faucetAddress, metadata)]);
  const item = transactions[2].address;
  await handOver(chain, item, owner);
  return item;
}

/** The same for an item that belongs to no collection. */
export async function giveSingleNft(
  chain: SandboxChain,
  owner: Address,
  metadata: NftMetadata,
): Promise<Address> {
  const holding = beginCell().storeAddress(faucetAddress).storeRef(onChainContent(metadata)).endCell();
  // The owner's hash makes it another item for every owner.
  const data = beginCell().storeBuffer(owner.hash).storeAddress(null).storeMaybeRef(holding).endCell();
  const contract = { code: await contractCode('nft-item'), data };
  const item = contractAddress(0, contract);
  chain.place(item, contract, toNano('0.05'));
  await handOver(chain, item, owner);
  return item;
}

async function handOver(chain: SandboxChain, item: Address, owner: Address): Promise<void> {
  const body = nftTransfer({ to: owner, excessTo: faucetAddress });
  await chain.pay([internal({ to: item, value: toNano('0.05'), body })]);
}
