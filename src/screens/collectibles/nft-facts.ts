import { t } from '@/i18n/translator';
import type { OldNftItem } from '@/shared/collectibles/OldNftItem';
import { Address } from '@/wallet/address/Address';
import { isTelegramUsername } from '@/wallet/managers/CustomNftItem';

type Named = Pick<OldNftItem, 'dns' | 'name'>;

/** Telegram names its items with or without a DNS name. */
export const isUsername = ({ dns, name }: Named) => isTelegramUsername(dns || name);

/** A name below ".ton", which its owner renews. */
export const isDomain = (item: Named) => Boolean(item.dns) && !isUsername(item);

export const getTitle = (item: OldNftItem) =>
  (isDomain(item) && item.dns) || item.name || Address.toShort(item.address);

export function getCollectionName(item: OldNftItem): string {
  if (isDomain(item)) return 'TON DNS';
  if (!item.collection) return t('nft_single_nft');
  return item.collection.name || t('nft_unnamed_collection');
}
