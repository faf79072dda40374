import { useNftsState, useTokenApproval } from '@/wallet/hooks/wallet-state';
import { getNftVisibility } from '@/wallet/managers/token-visibility';

/** Whether the current wallet has an NFT that is neither hidden nor spam. */
export function useHaveNfts(): boolean {
  const verdicts = useTokenApproval(({ tokens }) => tokens);
  return useNftsState(
    ({ accountNfts }) =>
      Object.values(accountNfts).some((nft) => getNftVisibility(nft, verdicts) === 'enabled'),
    [verdicts],
  );
}
