/*
 * Describes the endpoints for domains, NFTs, jettons, prices and staking, with one class for each
 * group. The descriptors at the top are shared between the tables, so renaming one on the wire
 * changes each endpoint that uses it. The type argument of `inQuery` gives the type a caller
 * passes, and `required` marks what can't be left out.
 */
import { defineApi, inBody, inHeader, inPath, inQuery, required } from '../defineApi';
import { GetAccountsRequest } from '../models/accounts';
import {
  GetChartRates200Response,
  GetRates200Response,
  JettonInfo,
  Jettons,
  NftCollection,
  NftCollections,
  NftItem,
  NftItems,
} from '../models/assets';
import { Auctions, DnsRecord, DomainBids, DomainInfo } from '../models/dns';
import {
  AccountStaking,
  StakingPoolHistory200Response,
  StakingPoolInfo200Response,
  StakingPools200Response,
} from '../models/staking';

/**
 * The same placeholder names whichever contract the path is about: an item, a collection, a
 * jetton, a pool or, for `poolsByNominators`, the account that staked.
 */
const accountId = inPath('account_id');
const domainName = inPath('domain_name');
/**
 * Used whole as the parameters of the lists of collections and jettons, and spread beside the
 * account for the items of a collection.
 */
const page = { limit: inQuery<number>('limit'), offset: inQuery<number>('offset') };
const acceptLanguage = inHeader('Accept-Language');

/**
 * Domains are looked up by name, except for the auctions, which can be narrowed by `tld` and have
 * a fixed path of their own.
 */
export class DNSApi extends defineApi({
  dnsInfo: {
    method: 'GET',
    path: '/v2/dns/{domain_name}',
    parameters: { domainName },
    reply: DomainInfo,
  },
  dnsResolve: {
    method: 'GET',
    path: '/v2/dns/{domain_name}/resolve',
    parameters: { domainName },
    reply: DnsRecord,
  },
  getAllAuctions: {
    method: 'GET',
    path: '/v2/dns/auctions',
    parameters: { tld: inQuery('tld') },
    reply: Auctions,
  },
  getDomainBids: {
    method: 'GET',
    path: '/v2/dns/{domain_name}/bids',
    parameters: { domainName },
    reply: DomainBids,
  },
}) {}

/**
 * Items are read in three ways: one by its address, many by a list of addresses in a POST body, or
 * a page at a time from a collection. The two that give several share the `NftItems` model.
 */
export class NFTApi extends defineApi({
  getItemsFromCollection: {
    method: 'GET',
    path: '/v2/nfts/collections/{account_id}/items',
    parameters: { accountId, ...page },
    reply: NftItems,
  },
  getNftCollection: {
    method: 'GET',
    path: '/v2/nfts/collections/{account_id}',
    parameters: { accountId },
    reply: NftCollection,
  },
  getNftCollections: {
    method: 'GET',
    path: '/v2/nfts/collections',
    parameters: page,
    reply: NftCollections,
  },
  getNftItemByAddress: {
    method: 'GET',
    path: '/v2/nfts/{account_id}',
    parameters: { accountId },
    reply: NftItem,
  },
  getNftItemsByAddresses: {
    method: 'POST',
    path: '/v2/nfts/_bulk',
    parameters: { getAccountsRequest: inBody(GetAccountsRequest) },
    reply: NftItems,
  },
}) {}

export class JettonsApi extends defineApi({
  getJettonInfo: {
    method: 'GET',
    path: '/v2/jettons/{account_id}',
    parameters: { accountId },
    reply: JettonInfo,
  },
  getJettons: { method: 'GET', path: '/v2/jettons', parameters: page, reply: Jettons },
}) {}

/**
 * A chart is of one token, with the currency left open; the rates need both tokens and currencies.
 */
export class RatesApi extends defineApi({
  getChartRates: {
    method: 'GET',
    path: '/v2/rates/chart',
    parameters: { token: required(inQuery('token')), currency: inQuery('currency') },
    reply: GetChartRates200Response,
  },
  /** Several tokens or currencies are one text with commas. */
  getRates: {
    method: 'GET',
    path: '/v2/rates',
    parameters: { tokens: required(inQuery('tokens')), currencies: required(inQuery('currencies')) },
    reply: GetRates200Response,
  },
}) {}

/**
 * `poolsByNominators` starts from an account and gives its stakes, while the other three start
 * from the pools themselves. The language header goes only with the pool's details and the list of
 * pools, not with the history or the stakes.
 */
export class StakingApi extends defineApi({
  poolsByNominators: {
    method: 'GET',
    path: '/v2/staking/nominator/{account_id}/pools',
    parameters: { accountId },
    reply: AccountStaking,
  },
  stakingPoolHistory: {
    method: 'GET',
    path: '/v2/staking/pool/{account_id}/history',
    parameters: { accountId },
    reply: StakingPoolHistory200Response,
  },
  stakingPoolInfo: {
    method: 'GET',
    path: '/v2/staking/pool/{account_id}',
    parameters: { accountId, acceptLanguage },
    reply: StakingPoolInfo200Response,
  },
  stakingPools: {
    method: 'GET',
    path: '/v2/staking/pools',
    parameters: {
      availableFor: inQuery('available_for'),
      includeUnverified: inQuery<boolean>('include_unverified'),
      acceptLanguage,
    },
    reply: StakingPools200Response,
  },
}) {}
