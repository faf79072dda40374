/*
 * Builds a small DNS tree on the chain and registers names in it. The root leads to the ".ton"
 * collection and, through a resolver for "me", to the usernames. A registration is a paid message
 * to a zone's collection, which deploys an item that holds the name's owner and records. The zones
 * must therefore be placed before any name is registered.
 */
import { type Address, beginCell, type Cell, contractAddress, Dictionary, internal, toNano } from '@ton/core';
import { contractCode } from '../../contracts/compile';
import { faucetAddress } from '../faucet';
import type { SandboxChain } from '../SandboxChain';
import { onChainContent, pictureUrl, sha256 } from './metadata';
import type { NftMetadata } from './nfts';
import { dnsRoot } from './resolve-domain';

/** The names below one suffix. */
export interface DnsZone {
  collection: Address;
  /**
   * Includes the leading dot, as it is appended to the bare name.
   */
  suffix: string;
  picture: string;
}

/** Puts the DNS root on the chain, with the collections of ".ton" names and of Telegram usernames. */
export async function placeDns(chain: SandboxChain): Promise<{ domains: DnsZone; usernames: DnsZone }> {
  const domains = await placeZone(chain, '.ton', 'domain', {
    name: 'TON DNS Domains',
    description: 'Names for wallets and sites of the local network',
  });
  const usernames = await placeZone(chain, '.t.me', 'tile-at-sign-200', {
    name: 'Telegram Usernames',
    description: 'Usernames of the local network',
  });
  // Names are resolved from the right, so "t.me" takes two steps: the root knows "me", and this
  // resolver knows "t". Its address derives from its contents and is stored in the root, so it has
  // to be built first.
  const me = await resolverOf({ t: usernames.collection });
  const meAddress = contractAddress(0, me);
  chain.place(meAddress, me, toNano(1));
  chain.place(dnsRoot, await resolverOf({ ton: domains.collection, me: meAddress }), toNano(1));
  return { domains, usernames };
}

async function placeZone(
  chain: SandboxChain,
  suffix: string,
  picture: string,
  texts: NftMetadata,
): Promise<DnsZone> {
  const data = beginCell()
    .storeAddress(faucetAddress)
    .storeRef(onChainContent({ ...texts, image: pictureUrl(picture) }))
    .storeRef(await contractCode('dns-item'))
    .endCell();
  const contract = { code: await contractCode('dns-collection'), data };
  const collection = contractAddress(0, contract);
  chain.place(collection, contract, toNano(1));
  chain.directory.enter(collection, { trust: 'whitelist' });
  return { collection, suffix, picture };
}

async function resolverOf(next: Readonly<Record<string, Address>>) {
  const resolvers = Dictionary.empty(Dictionary.Keys.Buffer(32), Dictionary.Values.Address());
  // Labels are looked up by their SHA-256 hash, which gives every key the same 256 bits.
  for (const [label, address] of Object.entries(next)) resolvers.set(sha256(label), address);
  return { code: await contractCode('dns-root'), data: beginCell().storeDict(resolvers).endCell() };
}

/** What a name says of the wallet that it leads to. */
export function walletRecord(wallet: Address): Cell {
  // A tag for the kind of record, the address, and a byte of flags with none set.
  return beginCell().storeUint(0x9fd3, 16).storeAddress(wallet).storeUint(0, 8).endCell();
}

/** Gives the owner the name, as "alice" for "alice.ton", linked to a wallet if one is given. Resolves with its item. */
export async function registerDomain(
  chain: SandboxChain,
  { collection, suffix, picture }: DnsZone,
  owner: Address,
  name: string,
  wallet?: Address,
): Promise<Address> {
  const records = Dictionary.empty(Dictionary.Keys.Buffer(32), Dictionary.Values.Cell());
  // Without a wallet the dictionary stays empty, and the name resolves to its item alone.
  if (wallet) records.set(sha256('wallet'), walletRecord(wallet));
  // The contract gets the bare name, such as "alice", while the metadata shows the full
  // "alice.ton".
  const registration = beginCell()
    .storeAddress(owner)
    .storeRef(beginCell().storeBuffer(Buffer.from(name)).endCell())
    .storeRef(onChainContent({ name: name + suffix, image: pictureUrl(picture) }))
    .storeDict(records)
    .endCell();
  const body = beginCell().storeUint(1, 32).storeUint(0, 64).storeRef(registration).endCell();
  const { transactions } = await chain.pay([internal({ to: collection, value: toNano('0.1'), body })]);
  // Transaction 0 is the payer's, 1 the collection's and 2 that of the item it deploys.
  return transactions[2].address;
}

/** Moves the time of a name's last renewal back. */
export async function ageDomain(chain: SandboxChain, item: Address, seconds: number): Promise<void> {
  const { code, data, balance } = await chain.account(item);
  if (!code || !data) throw new Error(`${item} is no domain`);
  const storage = data.beginParse();
  // Each load moves the slice forward, so the fields must be read in the order in which the item
  // stores them. Only the last one, the time, changes. More seconds than it holds would make it
  // negative, which `storeUint` rejects.
  const aged = beginCell()
    .storeUint(storage.loadUintBig(256), 256)
    .storeAddress(storage.loadAddress())
    .storeMaybeRef(storage.loadMaybeRef())
    .storeUint(storage.loadUint(32) - seconds, 32)
    .endCell();
  // The item keeps its address, though its data is now different, and its balance is passed along
  // so that ageing costs it nothing.
  chain.place(item, { code, data: aged }, balance);
}

/** Changes no record, and so only renews the name. */
export const domainRenewal = beginCell()
  .storeUint(0x4eb1f0f9, 32)
  .storeUint(0, 64)
  .storeUint(0, 256)
  .endCell();
