/*
 * Shows an NFT's picture, name and origin as a card that opens the NFT's own sheet when pressed.
 * The item is resolved from an address or taken from the caller, then judged by `useNftVerdict`,
 * and the card is drawn only if that verdict lets it through.
 */
import { Icon, Steezy, TouchableOpacity, View } from '@verdane/uikit';
import { memo } from 'react';
import { t } from '@/i18n/translator';
import { NftCollectionName, NftName, UnverifiedNftLabel } from '@/shared/collectibles/nft-texts';
import { openNftModal } from '@/shared/collectibles/openNftModal';
import { useNftItemByAddress } from '@/shared/collectibles/useNftItemByAddress';
import { isScamNft, useNftVerdict } from '@/shared/collectibles/useNftVerdict';
import { HideableImage } from '@/shared/privacy/HideableImage';
import type { NftItem } from '@/wallet/indexer/replies/nfts';
import { TokenApprovalStatus } from '@/wallet/managers/TokenApprovalManager';
import { isMarkedUnverifiedNft } from '@/wallet/managers/token-trust';

/**
 * Callers give one of the two: the bare address, or the whole item if the action already carries
 * it.
 */
interface NftItemPayloadProps {
  nftAddress?: string;
  nft?: NftItem;
}

/** An NFT at the head of a sheet. Nothing for one that is unknown, hidden or scam. */
export const NftItemPayload = memo(function NftItemPayload(props: NftItemPayloadProps) {
  // Both hooks run before the early return below, because React needs the same hooks in the same
  // order on each render.
  const { data: nft } = useNftItemByAddress(props.nftAddress, { existingNft: props.nft });
  const verdict = useNftVerdict(nft);
  // The missing item is ruled out first, so the scam check and everything after it work with a
  // defined `nft`. An item still being loaded also ends here and draws nothing.
  if (!nft || verdict === TokenApprovalStatus.Declined || isScamNft(nft, verdict)) return null;

  return (
    <TouchableOpacity style={styles.card} onPress={() => openNftModal(nft.address, nft)}>
      {nft.image.small && <HideableImage uri={nft.image.small} style={styles.picture} />}
      <NftName variant="h2">{nft.name || t('nft_transaction_head_placeholder')}</NftName>
      {isMarkedUnverifiedNft(nft) ? (
        <UnverifiedNftLabel nft={nft} />
      ) : nft.collection?.name ? (
        <View style={styles.collection}>
          <NftCollectionName variant="body1">{nft.collection.name}</NftCollectionName>
          {nft.approved_by.length > 0 && <Icon name="ic-verification-secondary-16" colorless />}
        </View>
      ) : null}
    </TouchableOpacity>
  );
});

/**
 * `maxWidth` keeps a long name or collection within the sheet although the card centres its
 * children.
 */
const styles = Steezy.create({
  card: { alignItems: 'center', maxWidth: '100%' },
  picture: { width: 96, height: 96, marginBottom: 20, borderRadius: 20, overflow: 'hidden' },
  collection: { flexDirection: 'row', alignItems: 'center', gap: 4, maxWidth: '100%', marginTop: 2 },
});
