import type { Address } from '@ton/core';
import { type KeyPair, keyPairFromSeed } from '@ton/crypto';
import { WalletContractV5R1 } from '@ton/ton';
import type { SandboxChain } from '../SandboxChain';
import { sha256 } from './metadata';

/** Whoever knows a person's name can sign for them: they are there to be sent to and to answer in tests. */
export function keysOf(person: string): KeyPair {
  return keyPairFromSeed(sha256(person));
}

/** Puts a person's wallet on the chain as one that has been in use. */
export function placePerson(chain: SandboxChain, person: string, balance: bigint): Address {
  const networkGlobalId = chain.network === 'mainnet' ? -239 : -3;
  const { address, init } = WalletContractV5R1.create({
    publicKey: keysOf(person).publicKey,
    walletId: { networkGlobalId },
  });
  chain.place(address, init, balance);
  return address;
}
