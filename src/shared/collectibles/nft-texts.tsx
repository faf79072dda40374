import { t } from '@/i18n/translator';
import { Text, type TextProps } from '@/legacy-uikit/Text';
import { THIN_SPACE } from '@/utils/amounts/number-format';
import type { NftItem } from '@/wallet/indexer/replies/nfts';
import { TokenApprovalStatus } from '@/wallet/managers/TokenApprovalManager';
import { HideableAmount } from '../privacy/HideableAmount';
import { useNftVerdict } from './useNftVerdict';

/* An NFT tells of wealth as an amount does, so its names are hidden with the amounts. */

export const NAME_STARS = ['*', '*', '*', '*'].join(THIN_SPACE);

export const NftName = (props: TextProps) => (
  <HideableAmount stars={NAME_STARS} numberOfLines={1} {...props} />
);

export const NftCollectionName = (props: TextProps) => (
  <HideableAmount color="foregroundSecondary" numberOfLines={1} style={shrinking} {...props} />
);

/** Stands in place of the collection's name, which a stranger chose. Fainter once the user has approved the item. */
export function UnverifiedNftLabel({ nft, ...props }: TextProps & { nft: NftItem }) {
  const isApproved = useNftVerdict(nft) === TokenApprovalStatus.Approved;
  return (
    <Text color={isApproved ? 'foregroundSecondary' : 'accentOrange'} numberOfLines={1} {...props}>
      {t('suspicious.label.full')}
    </Text>
  );
}

const shrinking = { flexShrink: 1 };
