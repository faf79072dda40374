import { Address } from '../address/Address';
import type { NftItem } from '../indexer/replies/nfts';
import { isVerifiedNft } from './token-trust';

/** An NFT as the screens show it. */
export interface CustomNftItem extends NftItem {
  name: string;
  image: Record<'preview' | 'small' | 'medium' | 'large', string | null>;
  isDomain: boolean;
  isUsername: boolean;
  marketplaceURL?: string;
}

const TELEGRAM_USERNAME_SUFFIX = '.t.me';

export const isTelegramUsername = (name?: string) => name?.endsWith(TELEGRAM_USERNAME_SUFFIX) ?? false;

export const domainToUsername = (name?: string) =>
  name ? `@${name.replace(TELEGRAM_USERNAME_SUFFIX, '')}` : '';

/** A Telegram username reads "@name"; any other name stays as it is. */
export const modifyNftName = <Name extends string | undefined>(name: Name) =>
  isTelegramUsername(name) ? domainToUsername(name) : name;

/** Whether Telegram issued it, with or without a DNS name. Anyone can call a collectible "casino.t.me". */
export const isIssuedByTelegram = (item: NftItem) =>
  isVerifiedNft(item) && isTelegramUsername(item.dns || item.metadata.name);

export function getNftName(item: NftItem) {
  const name = item.dns || item.metadata.name;
  return isIssuedByTelegram(item) ? modifyNftName(name) : name;
}

export function makeCustomNftItem(item: NftItem): CustomNftItem {
  const { address, collection, dns, metadata, previews = [] } = item;
  const urls = new Map(previews.map(({ resolution, url }) => [resolution, url]));
  return {
    ...item,
    name: getNftName(item) || Address.toShort(address),
    image: {
      preview: urls.get('5x5') ?? null,
      small: urls.get('100x100') ?? null,
      medium: urls.get('500x500') ?? null,
      large: urls.get('1500x1500') ?? null,
    },
    collection: dns && collection && isVerifiedNft(item) ? { ...collection, name: 'TON DNS' } : collection,
    isDomain: Boolean(dns),
    isUsername: isIssuedByTelegram(item),
    marketplaceURL: metadata.external_url,
  };
}
