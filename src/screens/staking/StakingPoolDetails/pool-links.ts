/*
 * Assembles the links for a pool from its provider's data and the pool's address. Each URL gets a
 * type, and the type then decides its icon, its title and its place among the socials. The website
 * comes first and the explorer last, whatever the socials contain.
 */
import type { IconNames } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { getAccountUrl } from '@/shared/outside-links/getAccountUrl';
import { getDomainFromURL } from '@/utils/links/urls';
import type { StakingProvider } from '@/wallet/managers/staking-pools';

/** In the order in which links are listed. */
export enum StakingLinkType {
  Website = 'website',
  Twitter = 'twitter',
  Telegram = 'telegram',
  Explorer = 'explorer',
  /**
   * Given to a social URL that matches neither known service. It has no entry in `icons`, so its
   * button shows just the domain.
   */
  Unknown = 'unknown',
}

export interface PoolLink {
  url: string;
  type: StakingLinkType;
  icon?: IconNames;
  /** An app of its own may open it. */
  social?: boolean;
}

const icons: Partial<Record<StakingLinkType, IconNames>> = {
  [StakingLinkType.Website]: 'ic-globe-16',
  [StakingLinkType.Twitter]: 'ic-twitter-16',
  [StakingLinkType.Telegram]: 'ic-telegram-16',
  [StakingLinkType.Explorer]: 'ic-magnifying-glass-16',
};

export function getSocialLinkType(url: string) {
  // The slashes in front tie the match to the start of the host; without them, a longer host that
  // ends in the same letters would match too.
  if (url.includes('//t.me/')) return StakingLinkType.Telegram;
  return url.includes('twitter.com/') ? StakingLinkType.Twitter : StakingLinkType.Unknown;
}

export const getLinkIcon = (type: StakingLinkType) => icons[type];

/**
 * The enum's string value becomes part of the translation key, so changing 'twitter' or 'telegram'
 * means changing the keys as well.
 */
export const getLinkTitle = ({ type, url }: PoolLink) =>
  type === StakingLinkType.Twitter || type === StakingLinkType.Telegram
    ? t(`staking.details.socials.${type}`)
    : getDomainFromURL(url);

/**
 * Object.values follows declaration order, which gives Twitter index 1, Telegram 2 and Unknown 4.
 * Moving an enum member therefore reorders the sorted socials.
 */
const order = Object.values(StakingLinkType);

/** The provider's website, its pages elsewhere, and the pool in the explorer. */
export function getPoolLinks(
  provider: StakingProvider,
  poolAddress: string,
  isTestnet?: boolean,
): PoolLink[] {
  const toLink = (type: StakingLinkType, url: string): PoolLink => ({ url, type, icon: getLinkIcon(type) });
  // `map` returns a new array, so the in-place sort leaves the provider's own list untouched.
  // Links of the same type keep their given order, as the sort is stable.
  const socials = provider.socials
    .map((url) => ({ ...toLink(getSocialLinkType(url), url), social: true }))
    .sort((a, b) => order.indexOf(a.type) - order.indexOf(b.type));
  // The explorer link is added unconditionally, so the result is never empty, while the website
  // needs a non-empty URL.
  return [
    ...(provider.url ? [toLink(StakingLinkType.Website, provider.url)] : []),
    ...socials,
    toLink(StakingLinkType.Explorer, getAccountUrl(poolAddress, isTestnet)),
  ];
}
