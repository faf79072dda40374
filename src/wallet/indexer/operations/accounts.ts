/*
 * Describes the questions about accounts, and about the wallets of a public key, as typed calls.
 * Each method escapes its ids into a path, pairs it with the schema of the reply and leaves
 * sending and checking to the requester, which resolves with the parsed data. No call has a body
 * or names a method, so all go out as GET.
 */
import * as v from 'valibot';
import { path, type Requester, type RequestOptions } from '../client';
import { account, accounts, publicKey } from '../replies/accounts';
import { accountEvent, accountEvents } from '../replies/events';
import { jettonBalances } from '../replies/jettons';
import { nftItems } from '../replies/nfts';

interface EventsPage {
  accountId: string;
  /** Where the page before this one ended; the newest page if absent. */
  before_lt?: number | null;
  /**
   * Compare it with the reply's `receivedCount`, not with the length of `events`: if 2 of 50
   * events are dropped as unreadable, 48 remain, yet `receivedCount` is 50 and older pages may
   * follow.
   */
  limit: number;
}

interface JettonsRequest {
  accountId: string;
  /** What to price the tokens in: codes in capitals, joined by commas. */
  currencies?: string;
  supported_extensions?: string;
}

export const accountOperations = (request: Requester) => ({
  getAccount: (accountId: string, options?: RequestOptions) =>
    request({ path: path`/v2/accounts/${accountId}`, reply: account, options }),

  // The rest pattern takes out `accountId`, which belongs in the path. Whatever else the object
  // holds becomes the query, so a field added to the request type is sent as well.
  getAccountJettonsBalances: ({ accountId, ...query }: JettonsRequest, options?: RequestOptions) =>
    request({ path: path`/v2/accounts/${accountId}/jettons`, query, reply: jettonBalances, options }),

  getAccountNftItems: (
    { accountId, ...query }: { accountId: string; indirect_ownership: boolean },
    options?: RequestOptions,
  ) => request({ path: path`/v2/accounts/${accountId}/nfts`, query, reply: nftItems, options }),

  getAccountEvents: (
    { accountId, ...query }: EventsPage & { subject_only: boolean },
    options?: RequestOptions,
  ) => request({ path: path`/v2/accounts/${accountId}/events`, query, reply: accountEvents, options }),

  // Both ids go into the path: account a, jetton j and a limit of 50 ask for
  // /v2/accounts/a/jettons/j/history?limit=50.
  getAccountJettonHistoryById: (
    { accountId, jettonId, ...query }: EventsPage & { jettonId: string },
    options?: RequestOptions,
  ) =>
    request({
      path: path`/v2/accounts/${accountId}/jettons/${jettonId}/history`,
      query,
      reply: accountEvents,
      options,
    }),

  /** Null when the account had no part in the event. */
  getAccountEvent: (
    { accountId, eventId }: { accountId: string; eventId: string },
    options?: RequestOptions,
  ) =>
    request({
      path: path`/v2/accounts/${accountId}/events/${eventId}`,
      reply: v.nullable(accountEvent),
      options,
    }),

  // Rejects unless the key is 64 hex digits, so callers needn't check its length.
  getAccountPublicKey: (accountId: string, options?: RequestOptions) =>
    request({ path: path`/v2/accounts/${accountId}/publickey`, reply: publicKey, options }),
});

export const publicKeyOperations = (request: Requester) => ({
  getWalletsByPublicKey: (key: string, options?: RequestOptions) =>
    request({ path: path`/v2/pubkeys/${key}/wallets`, reply: accounts, options }),
});
