/*
 * Takes the user from an NFT's address to its screen, fetching the item only when the wallet's NFT
 * manager doesn't have it.
 */
import { createOpenHere } from '@/navigation/open-requests';
import { openNFT } from '@/navigation/routes/open';
import { showLoading, Toast } from '@/store/toast';
import type { NftItem } from '@/wallet/indexer/replies/nfts';
import { vd } from '@/wallet/vd';

/** Opens an NFT's screen, once the item is known. Never rejects. */
export async function openNftModal(address: string, existingNft?: NftItem) {
  const nfts = vd.wallet?.nfts;
  if (!nfts) return;
  // Created before the wait, since its signal is needed by the loading indicator and it opens the
  // screen afterwards.
  const open = createOpenHere();
  const hideLoading = showLoading(open.signal);
  try {
    if (!nfts.getCachedByAddress(address, existingNft)) await nfts.fetchByAddress(address);
    await open(() => openNFT({ address }));
  } catch {
    Toast.fail('Error load nft');
  } finally {
    hideLoading();
  }
}
