import { createHmac, randomBytes, timingSafeEqual } from 'node:crypto';
import { Address } from '@ton/core';
import { isNetworkName, type NetworkName } from '../network';

/** Whose wallet a request speaks for: handed out once the wallet has proved that it holds the key. */
export interface TokenOwner {
  address: Address;
  network: NetworkName;
}

const key = randomBytes(32);

function seal(text: string): string {
  return createHmac('sha256', key).update(text).digest('base64url');
}

export function issue(address: Address, network: NetworkName): string {
  const owner = Buffer.from(`${network} ${address.toRawString()}`).toString('base64url');
  return `${owner}.${seal(owner)}`;
}

/** The owner that a token was issued to, or undefined for anything that `issue` did not write. */
export function read(token: string): TokenOwner | undefined {
  const [owner = '', signature = ''] = token.split('.');
  const expected = Buffer.from(seal(owner));
  const given = Buffer.from(signature);
  if (given.length !== expected.length || !timingSafeEqual(given, expected)) return undefined;
  const [network, address = ''] = Buffer.from(owner, 'base64url').toString().split(' ');
  return isNetworkName(network) ? { network, address: Address.parseRaw(address) } : undefined;
}
