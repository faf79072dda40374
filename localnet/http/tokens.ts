import { timingSafeEqual } from 'node:crypto';
import { Address } from '@ton/core';
import { isNetworkName, type NetworkName } from '../network';
import { seal } from './secret';

/** Whose wallet a request speaks for: handed out once the wallet has proved that it holds the key. */
export interface TokenOwner {
  address: Address;
  network: NetworkName;
}

const signatureOf = (owner: string) => seal('proof token', owner);

export function issue(address: Address, network: NetworkName): string {
  const owner = Buffer.from(`${network} ${address.toRawString()}`).toString('base64url');
  return `${owner}.${signatureOf(owner).toString('base64url')}`;
}

/** The owner that a token was issued to, or undefined for anything that `issue` did not write. */
export function read(token: string): TokenOwner | undefined {
  const [owner = '', signature = ''] = token.split('.');
  const expected = signatureOf(owner);
  const given = Buffer.from(signature, 'base64url');
  if (given.length !== expected.length || !timingSafeEqual(given, expected)) return undefined;
  const [network, address = ''] = Buffer.from(owner, 'base64url').toString().split(' ');
  return isNetworkName(network) ? { network, address: Address.parseRaw(address) } : undefined;
}
