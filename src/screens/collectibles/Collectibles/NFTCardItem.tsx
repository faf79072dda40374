/*
 * Draws one collectible in the grid: its picture with badges, its name, and a line below that
 * holds either the collection or a warning. The warning depends on the item together with the
 * user's verdict, which the grid passes in so that the cards needn't each look it up. A tap opens
 * the item's own screen. The badges read the wallet, a flag and the expiring domains by
 * themselves.
 */
import { Steezy, View } from '@verdane/uikit';
import { memo, useState } from 'react';
import { t } from '@/i18n/translator';
import { Highlight } from '@/legacy-uikit/Highlight';
import { Icon } from '@/legacy-uikit/icons/Icon';
import { Text } from '@/legacy-uikit/Text';
import { openNFT } from '@/navigation/routes/open';
import { useExpiringDomains } from '@/shared/collectibles/expiring-domains';
import { NftCollectionName, NftName } from '@/shared/collectibles/nft-texts';
import type { OldNftItem } from '@/shared/collectibles/OldNftItem';
import { HideableImage } from '@/shared/privacy/HideableImage';
import { checkIsTonDiamondsNFT } from '@/utils/chain/nft-collections';
import { throttle } from '@/utils/timing/throttle';
import { Address } from '@/wallet/address/Address';
import { useFlag } from '@/wallet/config/flags';
import { useWallet } from '@/wallet/hooks/WalletContext';
import { TokenApprovalStatus, type TokenVerdicts } from '@/wallet/managers/TokenApprovalManager';
import { isMarkedUnverifiedNft } from '@/wallet/managers/token-trust';
import { getCollectionName, getTitle } from '../nft-facts';

const TAP_WINDOW_MS = 1000;
/**
 * `useState` calls this once for each mounted card, so every card has a throttle of its own that
 * survives its renders. Calling `throttle` in the component's body would start a new window each
 * time and let a double tap open two screens.
 */
const openOnce = () => throttle(openNFT, TAP_WINDOW_MS);

/**
 * One address can be written in several forms. Lookups by key need a single one, so both the
 * verdicts and the expiring domains are searched by the raw form.
 */
const toRaw = (address: string) => Address.parse(address).toRaw();

interface NFTCardItemProps {
  item: OldNftItem;
  approvalStatuses: TokenVerdicts;
}

export const NFTCardItem = memo(function NFTCardItem({ item, approvalStatuses }: NFTCardItemProps) {
  const [open] = useState(openOnce);
  // A verdict is looked up for the whole collection, and for the item itself only when it has
  // none.
  const verdict = approvalStatuses[toRaw(item.collection?.address ?? item.address)]?.current;
  // Approval by the user lifts the mark. Any other verdict, or none, leaves it in place.
  const isMarked = isMarkedUnverifiedNft(item) && verdict !== TokenApprovalStatus.Approved;

  return (
    <Highlight
      style={styles.card}
      contentViewStyle={styles.fill}
      onPress={() => open({ address: item.address, currency: item.currency })}
    >
      <View style={styles.picture}>
        <HideableImage uri={item.content.image.baseUrl} style={styles.fill} />
        <Badges item={item} />
      </View>
      <View style={styles.texts}>
        <NftName variant="label2">{getTitle(item)}</NftName>
        {isMarked ? (
          <Text variant="body3" color="accentOrange" numberOfLines={1}>
            {t('suspicious.label.short')}
          </Text>
        ) : (
          <NftCollectionName variant="body3">{getCollectionName(item)}</NftCollectionName>
        )}
      </View>
    </Highlight>
  );
});

function Badges({ item }: { item: OldNftItem }) {
  // Without a wallet, the diamonds are looked for among the mainnet collections.
  const isTestnet = useWallet()?.isTestnet ?? false;
  // Hides the diamond badge alone; the sale and expiry badges don't depend on it.
  const isAppearanceOff = useFlag('disable_apperance');
  const isExpiring = useExpiringDomains(({ domains }) => toRaw(item.address) in domains);

  // The sale badge has the top right corner to itself. The other two share the bottom right, where
  // the expiry badge is drawn later and so lies on top.
  return (
    <>
      {item.sale && (
        <View style={[styles.topRight, styles.ring]}>
          <Icon name="ic-sale-badge-32" colorless />
        </View>
      )}
      {checkIsTonDiamondsNFT(item, isTestnet) && !isAppearanceOff && (
        <View style={styles.appearance}>
          <Icon name="ic-appearance-16" color="constantLight" />
        </View>
      )}
      {isExpiring && (
        <View style={styles.bottomRight}>
          <Icon name="ic-fire-badge-32" colorless />
        </View>
      )}
    </>
  );
}

/**
 * The card fills the cell that the grid has sized, and the picture takes the height that the texts
 * leave. A radius of 16 makes a full circle of a 32-point badge.
 */
const styles = Steezy.create(({ colors, corners }) => ({
  card: {
    flex: 1,
    overflow: 'hidden',
    borderRadius: corners.medium,
    backgroundColor: colors.backgroundContent,
  },
  fill: { flex: 1 },
  picture: { flex: 1 },
  topRight: { position: 'absolute', top: 0, right: 0 },
  // The badge is blue, as many pictures are.
  ring: { borderRadius: 16, backgroundColor: colors.backgroundContent },
  bottomRight: { position: 'absolute', right: 0, bottom: 0 },
  appearance: {
    position: 'absolute',
    right: 8,
    bottom: 8,
    width: 32,
    height: 32,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.48)',
  },
  texts: { paddingHorizontal: 12, paddingTop: 8, paddingBottom: 8 },
}));
