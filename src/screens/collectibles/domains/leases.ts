import { useEffect } from 'react';
import { create } from 'zustand';
import { ONE_YEAR_MILISEC } from '@/i18n/dates';
import { useExpiringDomains } from '@/shared/collectibles/expiring-domains';
import { delay } from '@/utils/timing/delay';
import { Address } from '@/wallet/address/Address';
import { TransactionService } from '@/wallet/transactions/TransactionService';
import type { Wallet } from '@/wallet/Wallet';

interface StoredLease {
  /** When the domain was last renewed, in Unix seconds; absent while unknown. */
  filledUpAt?: number;
  isRenewing?: boolean;
}

export interface Lease extends StoredLease {
  /** In milliseconds; 0 while unknown, and for what doesn't expire. */
  expiringAt: number;
}

const POLL_INTERVAL_MS = 5000;
/** A message accepted in its last second needs a moment to show. */
const GRACE_MS = 15_000;

/** By the item's raw address. It outlives the screens: whoever opens a domain again mustn't renew it twice. */
const useLeases = create<Record<string, StoredLease>>(() => ({}));

const toRaw = (address: string) => Address.parse(address).toRaw();

function update(address: string, change: StoredLease) {
  const key = toRaw(address);
  useLeases.setState((leases) => ({ [key]: { ...leases[key], ...change } }));
}

/** A domain's lease, read anew for every screen that shows it. */
export function useLease(wallet: Wallet, address: string, isDomain: boolean): Lease {
  const lease = useLeases((leases) => leases[toRaw(address)]);
  useEffect(() => {
    if (isDomain) void loadLease(wallet, address);
  }, [wallet, address, isDomain]);
  return { ...lease, expiringAt: lease?.filledUpAt ? lease.filledUpAt * 1000 + ONE_YEAR_MILISEC : 0 };
}

/** Null without an answer. */
export async function loadLease({ skyvane }: Wallet, address: string): Promise<number | null> {
  try {
    const { decoded } = await skyvane.blockchain.execGetMethodForBlockchainAccount({
      accountId: address,
      methodName: 'get_last_fill_up_time',
    });
    update(address, { filledUpAt: decoded.last_fill_up_time });
    return decoded.last_fill_up_time;
  } catch {
    return null;
  }
}

const followed = new Map<string, Promise<boolean>>();

/** Whether a renewal of the domain is on its way. */
export const isRenewing = (address: string) => followed.has(toRaw(address));

/**
 * Follows a renewal that was sent, given the time of the one before. Resolves with whether the chain shows it, at the
 * latest when the message has expired. Only the chain takes a domain off the list of those that expire.
 */
export function followRenewal(wallet: Wallet, address: string, previous: number): Promise<boolean> {
  const key = toRaw(address);
  const following =
    followed.get(key) ?? follow(wallet, address, previous).finally(() => followed.delete(key));
  followed.set(key, following);
  return following;
}

async function follow(wallet: Wallet, address: string, previous: number) {
  const deadline = Date.now() + TransactionService.TTL * 1000 + GRACE_MS;
  update(address, { isRenewing: true });
  try {
    while (Date.now() < deadline) {
      await delay(POLL_INTERVAL_MS);
      const filledUpAt = await loadLease(wallet, address);
      // An indexer's machine that lags may tell an even earlier one.
      if (filledUpAt !== null && filledUpAt > previous) {
        useExpiringDomains.getState().actions.remove(address);
        return true;
      }
    }
    return false;
  } finally {
    update(address, { isRenewing: false });
  }
}
