/*
 * Draws an NFT as a small card: its picture, its name, and a second line with either the
 * collection or a label for an unverified item. What it shows follows the privacy setting through
 * the Hideable components and the mark's own fade. The user's verdict and `disabled` settle
 * whether a press opens the item's screen.
 */
import { Icon, ListItemContent, Picture, Steezy, TouchableOpacity, View } from '@verdane/uikit';
import { memo } from 'react';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { t } from '@/i18n/translator';
import type { CustomNftItem } from '@/wallet/managers/CustomNftItem';
import { TokenApprovalStatus } from '@/wallet/managers/TokenApprovalManager';
import { isMarkedUnverifiedNft } from '@/wallet/managers/token-trust';
import { NftCollectionName, NftName, UnverifiedNftLabel } from '../../collectibles/nft-texts';
import { openNftModal } from '../../collectibles/openNftModal';
import { useNftVerdict } from '../../collectibles/useNftVerdict';
import { useHideableAmount } from '../../privacy/HideableAmountProvider';
import { HideableImage } from '../../privacy/HideableImage';

interface NftPreviewContentProps {
  /**
   * `memo` compares this by identity, so a caller should keep one object between renders, as
   * useNftItemByAddress does with `useMemo`. A fresh copy each time would redraw the card.
   */
  nft: CustomNftItem;
  disabled?: boolean;
}

/** The NFT's card under its row. */
export const NftPreviewContent = memo(function NftPreviewContent({ nft, disabled }: NftPreviewContentProps) {
  const verdict = useNftVerdict(nft);
  // Turns a null `small` into undefined, so the cover and the picture under it get the same absent
  // `uri`.
  const uri = nft.image.small ?? undefined;

  // Built once for both branches below, so a card that can't be pressed looks the same as one that
  // can.
  const card = (
    <ListItemContent style={styles.card}>
      <HideableImage
        key={nft.address}
        uri={uri}
        style={styles.picture}
        image={<Picture uri={uri} preview={nft.image.preview ?? undefined} style={styles.picture} />}
      />
      <View style={styles.texts}>
        <NftName variant="body2">{nft.name}</NftName>
        <View style={styles.secondLine}>
          {isMarkedUnverifiedNft(nft) ? (
            <UnverifiedNftLabel nft={nft} variant="body2" />
          ) : (
            <>
              <NftCollectionName variant="body2">
                {nft.collection?.name || t('nft_single_nft')}
              </NftCollectionName>
              {nft.approved_by.length > 0 && <VerificationMark />}
            </>
          )}
        </View>
      </View>
    </ListItemContent>
  );

  // An item the user marked as spam can't be opened from here, whatever `disabled` says. Otherwise
  // the item goes along with its address, for the cache lookup that comes before a fetch.
  return disabled || verdict === TokenApprovalStatus.Spam ? (
    <View style={styles.place}>{card}</View>
  ) : (
    <TouchableOpacity style={styles.place} onPress={() => openNftModal(nft.address, nft)}>
      {card}
    </TouchableOpacity>
  );
});

/**
 * A component of its own because the mark is drawn under a condition, where its hooks could not be
 * called directly.
 */
function VerificationMark() {
  const cover = useHideableAmount();
  // An icon has no text to replace with stars, so it fades as the cover grows: a cover of 0 gives
  // opacity 1, 0.25 gives 0.75, and 1 hides it.
  const fade = useAnimatedStyle(() => ({ opacity: 1 - cover.get() }));
  return (
    <Animated.View style={fade}>
      <Icon name="ic-verification-secondary-16" colorless />
    </Animated.View>
  );
}

const styles = Steezy.create(({ corners }) => ({
  place: { alignSelf: 'flex-start', maxWidth: '100%', marginTop: 8 },
  card: { flexDirection: 'row', minWidth: 180, borderRadius: corners.small, overflow: 'hidden' },
  picture: { width: 64, height: 64 },
  texts: { flexShrink: 1, justifyContent: 'center', paddingHorizontal: 12 },
  secondLine: { flexDirection: 'row', alignItems: 'center', gap: 4 },
}));
