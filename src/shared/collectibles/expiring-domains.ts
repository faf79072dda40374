import { useEffect } from 'react';
import { create } from 'zustand';
import { Address } from '@/wallet/address/Address';
import { useWallet } from '@/wallet/hooks/WalletContext';
import type { ExpiringDomain } from '@/wallet/indexer/replies/dns';
import { SkyvaneInternal } from '@/wallet/indexer/SkyvaneInternal';

export const WARNING_PERIOD_DAYS = 30;

interface ExpiringDomains {
  /** In the indexer's order. */
  items: ExpiringDomain[];
  /** The expiry in Unix seconds by the item's raw address. */
  domains: Record<string, number>;
  actions: {
    /** Replaces the list. A failure leaves it as it is. */
    load(accountId: string): Promise<void>;
    clear(): void;
    remove(address: string): void;
  };
}

const withItems = (items: ExpiringDomain[]) => ({
  items,
  domains: Object.fromEntries(items.map(({ dns_item, expiring_at }) => [dns_item.address, expiring_at])),
});

/** The current wallet's domains that lapse within a month. */
export const useExpiringDomains = create<ExpiringDomains>((set) => {
  let latestRequest: symbol;

  return {
    ...withItems([]),
    actions: {
      async load(accountId) {
        const request = Symbol();
        latestRequest = request;
        const reply = await SkyvaneInternal.getExpiringDNS({
          account_id: accountId,
          period: WARNING_PERIOD_DAYS,
        }).catch(() => null);
        if (reply?.data.items && latestRequest === request) set(withItems(reply.data.items));
      },
      clear() {
        latestRequest = Symbol();
        set(withItems([]));
      },
      remove(address) {
        const raw = Address.parse(address).toRaw();
        set(({ items }) => withItems(items.filter(({ dns_item }) => dns_item.address !== raw)));
      },
    },
  };
});

/** Keeps the list that of the current wallet. */
export function useLoadExpiringDomains() {
  const wallet = useWallet();
  useEffect(() => {
    const { load, clear } = useExpiringDomains.getState().actions;
    clear();
    // The request goes to mainnet, whose domains a testnet wallet can't renew.
    if (wallet && !wallet.isTestnet) void load(wallet.address.ton.raw);
  }, [wallet]);
}
