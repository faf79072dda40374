/*
 * Models domain names: what a name resolves to, when it expires, and the auctions and bids for it.
 * `NftItem` is nested wherever a domain is also shown as an item, and it is optional in those
 * places. Auctions and bids both arrive in an array called `data`.
 */
import { defineModel, field, type Int64, listOf, type ModelOf, optional } from '../defineModel';
import { AccountAddress } from './accounts';
import { NftItem } from './assets';

export const WalletDNS = defineModel({
  address: field('address'),
  isWallet: field<boolean>('is_wallet'),
  hasMethodPubkey: field<boolean>('has_method_pubkey'),
  hasMethodSeqno: field<boolean>('has_method_seqno'),
  names: field<string[]>('names'),
});
export type WalletDNS = ModelOf<typeof WalletDNS>;

/**
 * `wallet`, `nextResolver` and `storage` may be absent, so a name can exist without resolving to a
 * wallet.
 */
export const DnsRecord = defineModel({
  wallet: optional('wallet', WalletDNS),
  nextResolver: optional('next_resolver'),
  sites: field<string[]>('sites'),
  storage: optional('storage'),
});
export type DnsRecord = ModelOf<typeof DnsRecord>;

export const DnsExpiringItemsInner = defineModel({
  expiringAt: field<number>('expiring_at'),
  name: field('name'),
  dnsItem: optional('dns_item', NftItem),
});
export type DnsExpiringItemsInner = ModelOf<typeof DnsExpiringItemsInner>;

export const DnsExpiring = defineModel({
  items: field('items', listOf(DnsExpiringItemsInner)),
});
export type DnsExpiring = ModelOf<typeof DnsExpiring>;

/**
 * `expiringAt` is optional here but not in `DnsExpiringItemsInner`, so sorting by it has to handle
 * a missing value.
 */
export const DomainInfo = defineModel({
  name: field('name'),
  expiringAt: optional<number>('expiring_at'),
  item: optional('item', NftItem),
});
export type DomainInfo = ModelOf<typeof DomainInfo>;

export const DomainNames = defineModel({
  domains: field<string[]>('domains'),
});
export type DomainNames = ModelOf<typeof DomainNames>;

export const Auction = defineModel({
  domain: field('domain'),
  owner: field('owner'),
  price: field<Int64>('price'),
  bids: field<number>('bids'),
  date: field<number>('date'),
});
export type Auction = ModelOf<typeof Auction>;

/**
 * `total` comes from the server beside the page of `data`, so don't assume it equals
 * `data.length`.
 */
export const Auctions = defineModel({
  data: field('data', listOf(Auction)),
  total: field<number>('total'),
});
export type Auctions = ModelOf<typeof Auctions>;

/**
 * `txTime` and `txHash` are in camel case on the wire too. Changing them to 'tx_time' or 'tx_hash'
 * to match the other keys would stop them from being found.
 */
export const DomainBid = defineModel({
  success: field<boolean>('success'),
  value: field<Int64>('value'),
  txTime: field<number>('txTime'),
  txHash: field('txHash'),
  bidder: field('bidder', AccountAddress),
});
export type DomainBid = ModelOf<typeof DomainBid>;

export const DomainBids = defineModel({
  data: field('data', listOf(DomainBid)),
});
export type DomainBids = ModelOf<typeof DomainBids>;
