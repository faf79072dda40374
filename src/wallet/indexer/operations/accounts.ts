import * as v from 'valibot';
import { type Operation, path } from '../client';
import { account, accounts, publicKey } from '../replies/accounts';
import { accountEvent, accountEvents } from '../replies/events';
import { jettonBalances } from '../replies/jettons';
import { nftItems } from '../replies/nfts';

interface EventsPage {
  accountId: string;
  /** Where the page before this one ended; the newest page if absent. */
  before_lt?: number | null;
  limit: number;
}

interface JettonsRequest {
  accountId: string;
  /** What to price the tokens in: codes in capitals, joined by commas. */
  currencies?: string;
  supported_extensions?: string;
}

export const accountOperations = (operation: Operation) => ({
  getAccount: operation((accountId: string) => ({ path: path`/v2/accounts/${accountId}`, reply: account })),

  getAccountJettonsBalances: operation(({ accountId, ...query }: JettonsRequest) => ({
    path: path`/v2/accounts/${accountId}/jettons`,
    query,
    reply: jettonBalances,
  })),

  getAccountNftItems: operation(
    ({ accountId, ...query }: { accountId: string; indirect_ownership: boolean }) => ({
      path: path`/v2/accounts/${accountId}/nfts`,
      query,
      reply: nftItems,
    }),
  ),

  getAccountEvents: operation(({ accountId, ...query }: EventsPage & { subject_only: boolean }) => ({
    path: path`/v2/accounts/${accountId}/events`,
    query,
    reply: accountEvents,
  })),

  getAccountJettonHistoryById: operation(
    ({ accountId, jettonId, ...query }: EventsPage & { jettonId: string }) => ({
      path: path`/v2/accounts/${accountId}/jettons/${jettonId}/history`,
      query,
      reply: accountEvents,
    }),
  ),

  /** Null when the account had no part in the event. */
  getAccountEvent: operation(({ accountId, eventId }: { accountId: string; eventId: string }) => ({
    path: path`/v2/accounts/${accountId}/events/${eventId}`,
    reply: v.nullable(accountEvent),
  })),

  getAccountPublicKey: operation((accountId: string) => ({
    path: path`/v2/accounts/${accountId}/publickey`,
    reply: publicKey,
  })),
});

export const publicKeyOperations = (operation: Operation) => ({
  getWalletsByPublicKey: operation((key: string) => ({
    path: path`/v2/pubkeys/${key}/wallets`,
    reply: accounts,
  })),
});
