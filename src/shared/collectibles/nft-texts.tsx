import type { TextProps } from '@/legacy-uikit/Text';
import { THIN_SPACE } from '@/utils/amounts/number-format';
import { HideableAmount } from '../privacy/HideableAmount';

/* An NFT tells of wealth as an amount does, so its names are hidden with the amounts. */

export const NAME_STARS = ['*', '*', '*', '*'].join(THIN_SPACE);

export const NftName = (props: TextProps) => (
  <HideableAmount stars={NAME_STARS} numberOfLines={1} {...props} />
);

export const NftCollectionName = (props: TextProps) => (
  <HideableAmount color="foregroundSecondary" numberOfLines={1} style={shrinking} {...props} />
);

const shrinking = { flexShrink: 1 };
