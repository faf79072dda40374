/*
 * Combines jettons, NFTs and inscriptions into a single yes or no.
 */
import { useNftsState } from '@/wallet/hooks';
import { useJettonBalances } from './useJettonBalances';
import { useInscriptionsState } from './useTonInscriptions';

/** Whether there is anything to manage, visible or hidden. */
export function useShouldShowTokensButton() {
  // Called without staking jettons, so a wallet that holds nothing else gets false.
  const { enabled, disabled } = useJettonBalances();
  const hasNfts = useNftsState(({ accountNfts }) => Object.keys(accountNfts).length > 0);
  const hasInscriptions = useInscriptionsState(({ items }) => items.length > 0);
  return enabled.length + disabled.length > 0 || hasNfts || hasInscriptions;
}
