import { openNFT } from '@/navigation/routes/open';
import { Toast } from '@/store/toast';
import type { NftItem } from '@/wallet/indexer/replies/nfts';
import { vd } from '@/wallet/vd';

/** Opens an NFT's screen, once the item is known. Never rejects. */
export async function openNftModal(address: string, existingNft?: NftItem) {
  const nfts = vd.wallet?.nfts;
  if (!nfts) return;
  try {
    if (!nfts.getCachedByAddress(address, existingNft)) {
      Toast.loading();
      await nfts.fetchByAddress(address);
      Toast.hide();
    }
    openNFT({ address });
  } catch {
    Toast.fail('Error load nft');
  }
}
