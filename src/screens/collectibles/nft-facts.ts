/*
 * Derives from an NFT's fields what kind it is and which title and collection name to show.
 */
import { t } from '@/i18n/translator';
import type { OldNftItem } from '@/shared/collectibles/OldNftItem';
import { Address } from '@/wallet/address/Address';
import { isIssuedByTelegram, isTelegramUsername } from '@/wallet/managers/CustomNftItem';
import { isVerifiedNft } from '@/wallet/managers/token-trust';

export const isUsername: (item: OldNftItem) => boolean = isIssuedByTelegram;

/** A name below ".ton", which its owner renews. */
export const isDomain = ({ dns }: OldNftItem) => Boolean(dns) && !isTelegramUsername(dns);

/**
 * A Telegram username is no domain, so its `dns` is passed over for `name`.
 */
export const getTitle = (item: OldNftItem) =>
  (isDomain(item) && item.dns) || item.name || Address.toShort(item.address);

/**
 * The order counts: a verified domain never reaches its collection's name, an unverified one does.
 */
export function getCollectionName(item: OldNftItem): string {
  if (isDomain(item) && isVerifiedNft(item)) return 'TON DNS';
  if (!item.collection) return t('nft_single_nft');
  return item.collection.name || t('nft_unnamed_collection');
}
