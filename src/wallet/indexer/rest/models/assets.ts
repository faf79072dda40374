/*
 * Models what an account can hold and what it is worth: jettons, NFT items and collections, sale
 * prices and exchange rates. Previews are the short forms nested in balances and actions, while
 * the metadata and collection models carry the longer description. List responses are wrapped in
 * an object with one named array, so the entries are reached through that property.
 * `AccountAddress` is imported as a value because it is nested at load, whereas
 * `JettonVerificationType` is needed only by the type checker.
 */
import { defineModel, field, type Int64, listOf, type ModelOf, optional } from '../defineModel';
import { AccountAddress } from './accounts';
import type { JettonVerificationType } from './enumerations';

/**
 * `value` means nothing without `tokenName`: two prices can be compared or added only when their
 * tokens match.
 */
export const Price = defineModel({
  value: field('value'),
  tokenName: field('token_name'),
});
export type Price = ModelOf<typeof Price>;

export const JettonPreview = defineModel({
  address: field('address'),
  name: field('name'),
  symbol: field('symbol'),
  decimals: field<number>('decimals'),
  image: field('image'),
  verification: field<JettonVerificationType>('verification'),
});
export type JettonPreview = ModelOf<typeof JettonPreview>;

export const JettonBalance = defineModel({
  balance: field('balance'),
  walletAddress: field('wallet_address', AccountAddress),
  jetton: field('jetton', JettonPreview),
});
export type JettonBalance = ModelOf<typeof JettonBalance>;

export const JettonsBalances = defineModel({
  balances: field('balances', listOf(JettonBalance)),
});
export type JettonsBalances = ModelOf<typeof JettonsBalances>;

/**
 * Same shape as `JettonBalance` except that the figure is under `quantity`, so the two types
 * aren't interchangeable.
 */
export const JettonQuantity = defineModel({
  quantity: field('quantity'),
  walletAddress: field('wallet_address', AccountAddress),
  jetton: field('jetton', JettonPreview),
});
export type JettonQuantity = ModelOf<typeof JettonQuantity>;

/**
 * `decimals` may be a number or a text here, but is a number in `JettonPreview`. Convert it before
 * doing arithmetic: '9' + 1 gives '91', not 10.
 */
export const JettonMetadata = defineModel({
  address: field('address'),
  name: field('name'),
  symbol: field('symbol'),
  decimals: field<number | string>('decimals'),
  image: optional('image'),
  description: optional('description'),
  social: optional<string[]>('social'),
  websites: optional<string[]>('websites'),
  catalogs: optional<string[]>('catalogs'),
});
export type JettonMetadata = ModelOf<typeof JettonMetadata>;

export const JettonInfo = defineModel({
  mintable: field<boolean>('mintable'),
  totalSupply: field('total_supply'),
  metadata: field('metadata', JettonMetadata),
  verification: field<JettonVerificationType>('verification'),
});
export type JettonInfo = ModelOf<typeof JettonInfo>;

export const Jettons = defineModel({
  jettons: field('jettons', listOf(JettonInfo)),
});
export type Jettons = ModelOf<typeof Jettons>;

export const ImagePreview = defineModel({
  resolution: field('resolution'),
  url: field('url'),
});
export type ImagePreview = ModelOf<typeof ImagePreview>;

/**
 * The short form nested in an `NftItem`. `NftCollection` has the owner, raw content and next index
 * instead, and keeps any name inside its free-form `metadata`.
 */
export const NftItemCollection = defineModel({
  address: field('address'),
  name: field('name'),
  description: field('description'),
});
export type NftItemCollection = ModelOf<typeof NftItemCollection>;

export const Sale = defineModel({
  address: field('address'),
  market: field('market', AccountAddress),
  owner: optional('owner', AccountAddress),
  price: field('price', Price),
});
export type Sale = ModelOf<typeof Sale>;

export enum NftItemApprovedByEnum {
  Getgems = 'getgems',
  Verdane = 'verdane',
}

/**
 * `metadata` is typed with unknown values, so each entry has to be narrowed before use. `owner`,
 * `collection`, `sale` and `previews` may be absent, so `sale.price` needs a check first.
 * `approvedBy` is an array: test membership, not equality.
 */
export const NftItem = defineModel({
  address: field('address'),
  index: field<Int64>('index'),
  owner: optional('owner', AccountAddress),
  collection: optional('collection', NftItemCollection),
  verified: field<boolean>('verified'),
  metadata: field<Record<string, unknown>>('metadata'),
  sale: optional('sale', Sale),
  previews: optional('previews', listOf(ImagePreview)),
  dns: optional('dns'),
  approvedBy: field<NftItemApprovedByEnum[]>('approved_by'),
});
export type NftItem = ModelOf<typeof NftItem>;

export const NftItems = defineModel({
  nftItems: field('nft_items', listOf(NftItem)),
});
export type NftItems = ModelOf<typeof NftItems>;

export const NftCollection = defineModel({
  address: field('address'),
  nextItemIndex: field<Int64>('next_item_index'),
  owner: optional('owner', AccountAddress),
  rawCollectionContent: field('raw_collection_content'),
  metadata: optional<Record<string, unknown>>('metadata'),
});
export type NftCollection = ModelOf<typeof NftCollection>;

export const NftCollections = defineModel({
  nftCollections: field('nft_collections', listOf(NftCollection)),
});
export type NftCollections = ModelOf<typeof NftCollections>;

/** By currency code; the changes are signed texts. */
interface Rate {
  /**
   * `Rate` is a plain interface, not a model, so its keys keep the wire's spelling, as `diff_24h`
   * shows.
   */
  prices: Record<string, number>;
  diff_24h?: Record<string, string>;
}

/**
 * Two lookups are needed to reach a figure: `rates[token].prices[currency]`. Either key may be
 * missing, although `Record` types the result as present.
 */
export const GetRates200Response = defineModel({
  rates: field<Record<string, Rate>>('rates'),
});
export type GetRates200Response = ModelOf<typeof GetRates200Response>;

/**
 * A point is a pair, not an object: `[1000, 2.5]` means time 1000 and price 2.5. The labels exist
 * only in the type, so read by position.
 */
export const GetChartRates200Response = defineModel({
  points: field<[time: number, price: number][]>('points'),
});
export type GetChartRates200Response = ModelOf<typeof GetChartRates200Response>;
