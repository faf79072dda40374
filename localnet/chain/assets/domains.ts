import { type Address, beginCell, type Cell, contractAddress, Dictionary, internal, toNano } from '@ton/core';
import { contractCode } from '../../contracts/compile';
import { faucetAddress } from '../faucet';
import type { SandboxChain } from '../SandboxChain';
import { onChainContent, pictureUrl, sha256 } from './metadata';
import { dnsRoot } from './resolve-domain';

/** Puts the root and the collection of ".ton" names on the chain. Resolves with the collection's address. */
export async function placeDns(chain: SandboxChain): Promise<Address> {
  const description = {
    name: 'TON DNS Domains',
    description: 'Names for wallets and sites of the local network',
    image: pictureUrl('domain'),
  };
  const data = beginCell()
    .storeAddress(faucetAddress)
    .storeRef(onChainContent(description))
    .storeRef(await contractCode('dns-item'))
    .endCell();
  const contract = { code: await contractCode('dns-collection'), data };
  const collection = contractAddress(0, contract);
  chain.place(collection, contract, toNano(1));

  const collections = Dictionary.empty(Dictionary.Keys.Buffer(32), Dictionary.Values.Address());
  collections.set(sha256('ton'), collection);
  const root = { code: await contractCode('dns-root'), data: beginCell().storeDict(collections).endCell() };
  chain.place(dnsRoot, root, toNano(1));
  return collection;
}

/** What a name says of the wallet that it leads to. */
export function walletRecord(wallet: Address): Cell {
  return beginCell().storeUint(0x9fd3, 16).storeAddress(wallet).storeUint(0, 8).endCell();
}

/** Gives the owner the name, as "alice" for "alice.ton", linked to a wallet if one is given. */
export async function registerDomain(
  chain: SandboxChain,
  collection: Address,
  owner: Address,
  name: string,
  wallet?: Address,
): Promise<void> {
  const records = Dictionary.empty(Dictionary.Keys.Buffer(32), Dictionary.Values.Cell());
  if (wallet) records.set(sha256('wallet'), walletRecord(wallet));
  const registration = beginCell()
    .storeAddress(owner)
    .storeRef(beginCell().storeBuffer(Buffer.from(name)).endCell())
    .storeRef(onChainContent({ name: `${name}.ton`, image: pictureUrl('domain') }))
    .storeDict(records)
    .endCell();
  const body = beginCell().storeUint(1, 32).storeUint(0, 64).storeRef(registration).endCell();
  await chain.pay([internal({ to: collection, value: toNano('0.1'), body })]);
}
