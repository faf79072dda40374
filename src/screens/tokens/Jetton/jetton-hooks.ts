import { useEffect } from 'react';
import { JettonActivityList } from '@/wallet/activity/JettonActivityList';
import type { ActivitySection } from '@/wallet/activity/types';
import { Address } from '@/wallet/address/Address';
import { useJettons, useWallet } from '@/wallet/hooks';
import { createWalletStateHook } from '@/wallet/hooks/wallet-state';

/** The form that the wallet's lists are keyed by. A text that is no address matches nothing there. */
const toKey = (address: string) => (Address.isValid(address) ? Address.parse(address).toRaw() : address);

/** The current wallet's record of a jetton, by its master's address in any form. */
export function useJetton(jettonAddress: string) {
  const key = toKey(jettonAddress);
  return useJettons(
    ({ jettonBalances }) => jettonBalances.find((jetton) => jetton.jettonAddress === key),
    [key],
  );
}

const useHistoryState = createWalletStateHook(
  ({ jettonActivityList }) => jettonActivityList.state,
  JettonActivityList.INITIAL_STATE,
);

const noSections: ActivitySection[] = [];

/** The current wallet's history of one jetton. Mounting loads its first page. */
export function useJettonActivityList(jettonAddress: string) {
  const key = toKey(jettonAddress);
  const list = useWallet()?.jettonActivityList;
  const { sections, ...paging } = useHistoryState();

  useEffect(() => {
    list?.load(key);
    return () => list?.clear();
  }, [list, key]);

  return {
    ...paging,
    sections: sections[key] ?? noSections,
    loadMore: () => list?.loadMore(key),
    reload: () => list?.reload(key),
  };
}
