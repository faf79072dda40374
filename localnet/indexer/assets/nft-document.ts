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
  approved_by: string[];
  trust: 'whitelist' | 'graylist' | 'blacklist' | 'none';
}

const resolutions = ['5x5', '100x100', '500x500', '1500x1500'];

export async function nftDocument(item: NftItem, { nfts, domains, refer }: Sources): Promise<NftDocument> {
  const collection = item.collection && (await nfts.collection(item.collection));
  const metadata = await nfts.metadata(item);
  const dns = await domains.nameOf(item.address);
  const isOwn = collection?.isOwn ?? false;
  const { image } = metadata;
  return {
    address: item.address.toRawString(),
    index: Number(item.index),
    ...(item.owner && { owner: await refer(item.owner) }),
    ...(collection && {
      collection: {
        address: collection.address.toRawString(),
        name: String(collection.metadata.name ?? ''),
        description: String(collection.metadata.description ?? ''),
      },
    }),
    verified: isOwn,
    metadata,
    // Pictures here are drawings, sharp at every size.
    ...(typeof image === 'string' && {
      previews: resolutions.map((resolution) => ({ resolution, url: image })),
    }),
    ...(dns && { dns }),
    approved_by: isOwn ? ['verdane'] : [],
    trust: isOwn ? 'whitelist' : 'none',
  };
}
