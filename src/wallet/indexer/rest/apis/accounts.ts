/*
 * Describes the endpoints about accounts as one table, from which `defineApi` makes the base of
 * the class. Each entry names the HTTP method, the path, where each parameter goes and the model
 * of the reply. The keys under `parameters` are the names used in code, and the texts given to
 * `inPath`, `inQuery` and `inHeader` are those of the request, so `beforeLt` stands for
 * `before_lt`.
 */
import { defineApi, inBody, inHeader, inPath, inQuery, required } from '../defineApi';
import {
  Account,
  Accounts,
  FoundAccounts,
  GetAccountsRequest,
  GetPublicKeyByAccountID200Response,
  Subscriptions,
} from '../models/accounts';
import { JettonsBalances, NftItems } from '../models/assets';
import { DnsExpiring, DomainNames } from '../models/dns';
import { AccountEvents } from '../models/events';
import { TraceIds } from '../models/transactions';

/**
 * Has to match the `{account_id}` placeholder in the paths below letter for letter.
 */
const accountId = inPath('account_id');

/**
 * Spread into the three histories: events, all jettons and one jetton. They page backwards by
 * logical time, so the next page is asked for with a `before_lt` taken from the last one. Only
 * `limit` is marked as required; a change here reaches all three.
 */
const historyPage = {
  beforeLt: inQuery<number>('before_lt'),
  limit: required(inQuery<number>('limit')),
  startDate: inQuery<number>('start_date'),
  endDate: inQuery<number>('end_date'),
  acceptLanguage: inHeader('Accept-Language'),
};

/**
 * Two entries name no account in the path: the bulk request carries its accounts in the body, and
 * the search takes a name in the query. NFTs are paged by `limit` and `offset` rather than by
 * logical time, and their limit may be left out. `reindexAccount` declares no reply, as it only
 * asks for work to be done.
 */
export class AccountsApi extends defineApi({
  dnsBackResolve: {
    method: 'GET',
    path: '/v2/accounts/{account_id}/dns/backresolve',
    parameters: { accountId },
    reply: DomainNames,
  },
  getAccount: {
    method: 'GET',
    path: '/v2/accounts/{account_id}',
    parameters: { accountId },
    reply: Account,
  },
  getAccounts: {
    method: 'POST',
    path: '/v2/accounts/_bulk',
    parameters: { getAccountsRequest: inBody(GetAccountsRequest) },
    reply: Accounts,
  },
  getDnsExpiring: {
    method: 'GET',
    path: '/v2/accounts/{account_id}/dns/expiring',
    parameters: { accountId, period: inQuery<number>('period') },
    reply: DnsExpiring,
  },
  getEventsByAccount: {
    method: 'GET',
    path: '/v2/accounts/{account_id}/events',
    parameters: { accountId, subjectOnly: inQuery<boolean>('subject_only'), ...historyPage },
    reply: AccountEvents,
  },
  getJettonsBalances: {
    method: 'GET',
    path: '/v2/accounts/{account_id}/jettons',
    parameters: { accountId },
    reply: JettonsBalances,
  },
  getJettonsHistory: {
    method: 'GET',
    path: '/v2/accounts/{account_id}/jettons/history',
    parameters: { accountId, ...historyPage },
    reply: AccountEvents,
  },
  getJettonsHistoryByID: {
    method: 'GET',
    path: '/v2/accounts/{account_id}/jettons/{jetton_id}/history',
    parameters: { accountId, jettonId: inPath('jetton_id'), ...historyPage },
    reply: AccountEvents,
  },
  getNftItemsByOwner: {
    method: 'GET',
    path: '/v2/accounts/{account_id}/nfts',
    parameters: {
      accountId,
      collection: inQuery('collection'),
      limit: inQuery<number>('limit'),
      offset: inQuery<number>('offset'),
      indirectOwnership: inQuery<boolean>('indirect_ownership'),
    },
    reply: NftItems,
  },
  getPublicKeyByAccountID: {
    method: 'GET',
    path: '/v2/accounts/{account_id}/publickey',
    parameters: { accountId },
    reply: GetPublicKeyByAccountID200Response,
  },
  getSearchAccounts: {
    method: 'GET',
    path: '/v2/accounts/search',
    parameters: { name: required(inQuery('name')) },
    reply: FoundAccounts,
  },
  getSubscriptionsByAccount: {
    method: 'GET',
    path: '/v2/accounts/{account_id}/subscriptions',
    parameters: { accountId },
    reply: Subscriptions,
  },
  getTracesByAccount: {
    method: 'GET',
    path: '/v2/accounts/{account_id}/traces',
    parameters: { accountId, limit: inQuery<number>('limit') },
    reply: TraceIds,
  },
  reindexAccount: {
    method: 'POST',
    path: '/v2/accounts/{account_id}/reindex',
    parameters: { accountId },
  },
}) {}
