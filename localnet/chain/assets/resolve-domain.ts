/*
 * Turns a domain name into the collectible and the wallet behind it by asking a chain of resolver
 * contracts. The walk starts at the root, which is read once, on import, from the sandbox's
 * default configuration. Each answer tells how much of the name it covered, and so either ends the
 * walk or names the contract to ask about the rest.
 */
import { Address, beginCell, Cell, Dictionary, type Slice, TupleReader } from '@ton/core';
import { defaultConfig } from '@ton/sandbox';
import type { Chain } from '../types';
import { sha256 } from './metadata';

const DNS_ROOT_CONFIG_PARAM = 4;
const walletCategory = BigInt(`0x${sha256('wallet').toString('hex')}`);
const MAX_NAME_BYTES = 126;

function readRoot(): Address {
  const parameters = Dictionary.loadDirect(
    Dictionary.Keys.Uint(32),
    Dictionary.Values.Cell(),
    Cell.fromBase64(defaultConfig),
  );
  const hash = parameters.get(DNS_ROOT_CONFIG_PARAM)?.beginParse().loadBuffer(32);
  if (!hash) throw new Error('The configuration names no DNS root');
  return new Address(-1, hash);
}

/** The contract that knows the top-level names, at the main network's address. */
export const dnsRoot = readRoot();

export interface Domain {
  /** The collectible that stands for the name. */
  item: Address;
  wallet: Address | null;
}

function readWallet(record: Slice): Address | null {
  return record.loadUint(16) === 0x9fd3 ? record.loadAddress() : null;
}

/** Asks one resolver after the other, from the root on. Null for a name that nobody registered. */
export async function resolveDomain(
  chain: Pick<Chain, 'runGetMethod'>,
  name: string,
): Promise<Domain | null> {
  // 'Alice.ton' becomes "ton\0alice\0": 10 bytes, as the closing zero counts towards the limit
  // too.
  let rest = Buffer.from(`${name.toLowerCase().split('.').reverse().join('\0')}\0`);
  if (rest.length > MAX_NAME_BYTES) return null;
  let resolver = dnsRoot;
  while (true) {
    const { exitCode, stack } = await chain.runGetMethod(resolver, 'dnsresolve', [
      { type: 'slice', cell: beginCell().storeBuffer(rest).endCell() },
      { type: 'int', value: walletCategory },
    ]);
    if (exitCode !== 0) return null;
    const reader = new TupleReader(stack);
    const resolved = reader.readNumber() / 8;
    const record = reader.readCellOpt()?.beginParse();
    // Comes before the check of the record, so that a name without one still gives its item, with
    // a null wallet.
    if (resolved === rest.length) return { item: resolver, wallet: record ? readWallet(record) : null };
    // An answer that covers nothing would keep the loop going forever.
    if (!record || resolved === 0) return null;
    // After 24 resolved bits, 7 of 10 bytes are left.
    rest = rest.subarray(resolved);
    resolver = record.skip(16).loadAddress();
  }
}
