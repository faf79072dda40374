import {
  AccentKey,
  type AppearanceAccent,
  AppearanceAccents,
  getAccentIdByDiamondsNFT,
} from '@/legacy-uikit/theme/accents';
import type { OldNftItem } from '@/shared/collectibles/OldNftItem';

/** An accent that the user can have, or could have with a diamond of its colour. */
export interface AccentChoice extends AppearanceAccent {
  available: boolean;
  /** The owned diamond that gives it. */
  nft?: OldNftItem;
  nftIcon?: { uri?: string; size: string };
}

const order = Object.values(AccentKey);

const getSize = ({ attributes = [] }: OldNftItem) =>
  attributes.find(({ trait_type }) => trait_type === 'Size')?.value.toLowerCase() ?? '';

/**
 * One for each owned diamond and one for each accent without any; those that can be applied come first. Without the
 * browser, where diamonds are bought, there are no others.
 */
export function createAccentChoices(diamonds: readonly OldNftItem[], canBrowse: boolean): AccentChoice[] {
  const owned = diamonds.map((nft) => ({
    ...AppearanceAccents[getAccentIdByDiamondsNFT(nft)],
    available: true,
    nft,
    nftIcon: { uri: nft.metadata.image_diamond, size: getSize(nft) },
  }));
  const others = Object.values(AppearanceAccents)
    .filter(({ id }) => !owned.some((choice) => choice.id === id))
    .map((accent) => ({ ...accent, available: accent.id === AccentKey.default }));
  return [...owned, ...others]
    .filter(({ available }) => available || canBrowse)
    .sort(
      (one, other) =>
        Number(other.available) - Number(one.available) || order.indexOf(one.id) - order.indexOf(other.id),
    );
}
