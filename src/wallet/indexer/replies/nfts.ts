/*
 * Checks NFT items one by one and in lists. Only an odd address costs an item its place in a list:
 * each other field becomes absent or takes a default when it isn't as expected. `price` and
 * `nftItem` also serve the payloads of purchases and bids, where an odd required one discards the
 * payload instead.
 */
import * as v from 'valibot';
import { TrustType } from '../words';
import { accountReference, address, amount, maybe, rows, text } from './fields';

export const price = v.object({ value: amount, token_name: text });

/**
 * Trait values may come as 7 or true and become "7" or "true"; null, lists and objects fail here
 * and are left empty by `trait`.
 */
const word = v.pipe(v.union([v.string(), v.number(), v.boolean()]), v.transform(String));
const trait = v.object({ trait_type: text, value: v.fallback(word, '') });

/** Goes into messages, so all its digits count, of which a number holds too few. */
const index = v.pipe(
  v.union([v.pipe(v.number(), v.safeInteger()), v.pipe(v.string(), v.digits())]),
  v.transform(String),
);

/** Whatever the maker of the item published. */
const metadata = v.looseObject({
  name: maybe(v.string()),
  description: maybe(v.string()),
  image: maybe(v.string()),
  external_url: maybe(v.string()),
  marketplace: maybe(v.string()),
  render_type: maybe(v.string()),
  attributes: maybe(rows(trait)),
  lottie: maybe(v.string()),
  animation_url: maybe(v.string()),
  image_diamond: maybe(v.string()),
  theme: maybe(v.object({ main: v.string() })),
});

export const nftItem = v.object({
  address,
  index: maybe(index),
  owner: maybe(accountReference),
  collection: maybe(v.object({ address, name: text, description: text })),
  verified: maybe(v.boolean()),
  metadata: v.fallback(metadata, {}),
  previews: maybe(rows(v.object({ resolution: v.string(), url: v.string() }))),
  dns: maybe(v.string()),
  /** Present while the item is for sale. */
  sale: maybe(
    v.object({
      address: maybe(address),
      market: maybe(accountReference),
      owner: maybe(accountReference),
      price: maybe(price),
    }),
  ),
  approved_by: v.fallback(v.array(v.string()), []),
  trust: v.fallback(v.enum(TrustType), TrustType.None),
});
export type NftItem = v.InferOutput<typeof nftItem>;

/**
 * An item with an odd address is left out, and the others keep their order.
 */
export const nftItems = v.object({ nft_items: rows(nftItem) });
