/*
 * Joins the current wallet's activity list to React; without a wallet, the two callbacks do
 * nothing.
 */
import { useEffect } from 'react';
import { TonActivityList } from '@/wallet/activity/TonActivityList';
import { useWallet } from '@/wallet/hooks';
import { createWalletStateHook } from '@/wallet/hooks/wallet-state';

const useHistoryState = createWalletStateHook(
  ({ tonActivityList }) => tonActivityList.state,
  TonActivityList.INITIAL_STATE,
);

/** The current wallet's Toncoin history. Mounting loads its first page. */
export function useTonActivityList() {
  const list = useWallet()?.tonActivityList;
  const state = useHistoryState();

  // Runs again when another wallet's list takes the place of this one, so that its first page is
  // loaded too.
  useEffect(() => {
    list?.load();
  }, [list]);

  return { ...state, loadMore: () => list?.loadMore(), reload: () => list?.reload() };
}
