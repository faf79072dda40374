import { useMemo } from 'react';
import { useNftsState, useTokenApproval, useWallet } from '@/wallet/hooks';
import { getNftVisibility } from '@/wallet/managers/token-visibility';
import { mapNewNftToOldNftData, type OldNftItem } from './OldNftItem';

/** The current wallet's NFTs, split into visible, hidden and spam. */
export function useApprovedNfts() {
  const walletAddress = useWallet()?.address.ton.friendly;
  const accountNfts = useNftsState((state) => state.accountNfts);
  const tokens = useTokenApproval((state) => state.tokens);

  // Printing addresses is slow for a thousand items: a new verdict only sorts them again.
  const nfts = useMemo(
    () =>
      Object.values(accountNfts).map((item) => ({
        item,
        record: mapNewNftToOldNftData(item, walletAddress),
      })),
    [accountNfts, walletAddress],
  );

  return useMemo(() => {
    const split: Record<ReturnType<typeof getNftVisibility>, OldNftItem[]> = {
      enabled: [],
      disabled: [],
      spam: [],
    };
    for (const { item, record } of nfts) split[getNftVisibility(item, tokens)].push(record);
    return split;
  }, [nfts, tokens]);
}
