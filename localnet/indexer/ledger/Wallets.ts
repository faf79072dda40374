/*
 * Finds a wallet's public key and, the other way round, the wallets that belong to a key. Keys are
 * learned through remember, which files each wallet under its key once; ofKey joins these with the
 * addresses derived from the key itself.
 */
import type { Address } from '@ton/core';
import type { Chain } from '../../chain/types';
import { type Contracts, isWallet } from './contracts';
import { keyInside, walletAddresses } from './wallet-codes';

/** Wallets by the key that signs for them. */
export class Wallets {
  private readonly known = new Set<string>();
  private readonly byKey = new Map<string, Map<string, Address>>();

  constructor(
    private readonly chain: Chain,
    private readonly contracts: Contracts,
  ) {}

  async publicKey(address: Address): Promise<Buffer | null> {
    if (!isWallet(await this.contracts.at(address))) return null;
    const key = await this.contracts.ask(address, 'get_public_key', (answer) => answer.readBigNumber());
    // Leading zeros are lost in a number, so the text is filled up to 64 digits: abc becomes 61
    // zeros and abc, which gives the full 32 bytes.
    if (key !== undefined) return Buffer.from(key.toString(16).padStart(64, '0'), 'hex');
    // The oldest wallets don't tell their key.
    const { code, data } = await this.chain.account(address);
    return (code && data && keyInside(code, data)) ?? null;
  }

  async seqno(address: Address): Promise<number | null> {
    const { status } = await this.chain.account(address);
    // A wallet that isn't deployed yet has no method to ask, and its first message carries 0.
    if (status !== 'active') return 0;
    return (await this.contracts.ask(address, 'seqno', (answer) => answer.readNumber())) ?? null;
  }

  async remember(address: Address): Promise<void> {
    const raw = address.toRawString();
    // Only wallets whose key was found become known, so an account without one is tried again next
    // time.
    const key = this.known.has(raw) ? undefined : (await this.publicKey(address))?.toString('hex');
    if (!key) return;
    this.known.add(raw);
    this.byKey.set(key, (this.byKey.get(key) ?? new Map<string, Address>()).set(raw, address));
  }

  /** Those that have been at work, and those that only received money so far. */
  async ofKey(publicKey: Buffer): Promise<Address[]> {
    // This is a copy, so the addresses added below don't enter the remembered ones.
    const found = new Map(this.byKey.get(publicKey.toString('hex')));
    for (const address of walletAddresses(publicKey, this.chain.network)) {
      const { status } = await this.chain.account(address);
      if (status !== 'nonexist') found.set(address.toRawString(), address);
    }
    return [...found.values()];
  }
}
