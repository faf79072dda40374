/*
 * Builds the document of one NFT item from its last reading, its collection, its completed
 * metadata and its domain name. Parts without a source are left out as keys instead of being set
 * to null.
 */
import type { AccountReference } from '../accounts/references';
import type { Sources } from '../sources';
import type { Metadata } from './content';
import type { NftItem } from './Nfts';

export interface NftDocument {
  address: string;
  index: number;
  owner?: AccountReference;
  collection?: { address: string; name: string; description: string };
  verified: boolean;
  metadata: Metadata;
  previews?: { resolution: string; url: string }[];
  dns?: string;
  /**
   * While an item is on sale, the selling contract owns it. If eve sells through contract S, the
   * outer `owner`, `address` and `market` all refer to S, and only `owner` in here is eve.
   */
  sale?: {
    address: string;
    market: AccountReference;
    owner: AccountReference;
    price: { value: string; token_name: string };
  };
  approved_by: string[];
  trust: 'whitelist' | 'graylist' | 'blacklist' | 'none';
}

const resolutions = ['5x5', '100x100', '500x500', '1500x1500'];

export async function nftDocument(item: NftItem, { nfts, domains, refer }: Sources): Promise<NftDocument> {
  // Null for an item without a collection and also for a collection whose data can't be read;
  // either way `trust` becomes "none" and `verified` false.
  const collection = item.collection && (await nfts.collection(item.collection));
  const metadata = await nfts.metadata(item);
  const dns = await domains.nameOf(item.address);
  const trust = collection?.trust ?? 'none';
  const { image } = metadata;
  const { owner, sale } = item;
  return {
    address: item.address.toRawString(),
    index: Number(item.index),
    ...(owner && { owner: await refer(owner) }),
    ...(owner &&
      sale && {
        sale: {
          address: owner.toRawString(),
          market: await refer(owner),
          owner: await refer(sale.seller),
          price: { value: String(sale.price), token_name: 'TON' },
        },
      }),
    ...(collection && {
      collection: {
        address: collection.address.toRawString(),
        name: String(collection.metadata.name ?? ''),
        description: String(collection.metadata.description ?? ''),
      },
    }),
    verified: trust === 'whitelist',
    metadata,
    // Pictures here are drawings, sharp at every size.
    ...(typeof image === 'string' && {
      previews: resolutions.map((resolution) => ({ resolution, url: image })),
    }),
    ...(dns && { dns }),
    approved_by: trust === 'whitelist' ? ['verdane'] : [],
    trust,
  };
}
