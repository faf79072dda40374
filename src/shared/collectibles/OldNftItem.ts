import { CryptoCurrencies } from '@/utils/amounts/currencies';
import { Address } from '@/wallet/address/Address';
import { getFlag } from '@/wallet/config/flags';
import type { NftItem } from '@/wallet/indexer/replies/nfts';

/** An NFT as the collectibles' screens hold it. `address` is friendly; those of `owner` and `collection` stay raw. */
export interface OldNftItem extends NftItem {
  /** Friendly; empty without an owner. */
  ownerAddress: string;
  /** An item on sale belongs to the sale contract; this is the wallet that sells it. In any form. */
  ownerAddressToDisplay?: string;
  internalId: string;
  currency: typeof CryptoCurrencies.Ton;
  provider: 'TonProvider';
  content: { image: { baseUrl?: string } };
  name?: string;
  description?: string;
  marketplaceURL?: string;
  attributes?: NftItem['metadata']['attributes'];
}

export function mapNewNftToOldNftData<Item extends NftItem>(
  item: Item,
  walletAddress?: string,
): Item & OldNftItem {
  const { owner, metadata, previews, sale } = item;
  const address = Address.parse(item.address).toFriendly();
  const bounceable = !getFlag('address_style_nobounce');
  return {
    ...item,
    address,
    ownerAddress: owner?.address ? Address.parse(owner.address, { bounceable }).toFriendly() : '',
    ownerAddressToDisplay: sale && (sale.owner?.address ?? walletAddress),
    internalId: `${CryptoCurrencies.Ton}_${address}`,
    currency: CryptoCurrencies.Ton,
    provider: 'TonProvider',
    content: { image: { baseUrl: previews?.find(({ resolution }) => resolution === '500x500')?.url } },
    name: metadata.name?.trim(),
    description: metadata.description,
    marketplaceURL: metadata.marketplace ? metadata.external_url : undefined,
    attributes: metadata.attributes,
  };
}
