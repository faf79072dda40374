/*
 * Fetches an account and its public key from the indexer and renames the reply's snake-case fields
 * to those the app uses.
 */
import type { Account } from '@/wallet/indexer/replies/accounts';
import type { Wallet } from '@/wallet/Wallet';
import type { RecipientAccountInfo } from './types';

export function toAccountInfo(account: Account, publicKey?: string): RecipientAccountInfo {
  const { last_activity, get_methods, memo_required, is_scam, ...fields } = account;
  return {
    ...fields,
    publicKey,
    lastActivity: last_activity,
    getMethods: get_methods,
    memoRequired: memo_required,
    isScam: is_scam,
  };
}

/** Null when the indexer doesn't answer. */
export async function loadAccountInfo({ skyvane }: Wallet, address: string) {
  // Each request catches its own failure: a missing key merely leaves the public key undefined,
  // while a missing account makes the result null.
  const [account, key] = await Promise.all([
    skyvane.accounts.getAccount(address).catch(() => null),
    skyvane.accounts.getAccountPublicKey(address).catch(() => null),
  ]);
  return account && toAccountInfo(account, key?.public_key);
}
