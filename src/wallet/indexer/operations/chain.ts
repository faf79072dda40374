/*
 * Describes the calls that read the chain, send or emulate messages, prove a wallet's ownership,
 * and ask for the server's time and state. The requester picks the HTTP method: calls with a body
 * go out as POST, the rest as GET. Small replies have their schema inline, larger ones take it
 * from the replies folder.
 */
import * as v from 'valibot';
import { path, type Requester, type RequestOptions } from '../client';
import { seqno } from '../replies/accounts';
import { messageConsequences } from '../replies/events';
import { type GetMethods, getMethods } from '../replies/get-methods';
import { transactions } from '../replies/transactions';

/**
 * `Name` ties the method to its schema in `getMethods`: the result's `decoded` gets that method's
 * type, and a name without a schema doesn't compile.
 */
interface MethodCall<Name extends keyof GetMethods> {
  accountId: string;
  methodName: Name;
  /**
   * A list repeats its name in the query, in order: ['a', 'b'] becomes args=a&args=b.
   */
  args?: readonly string[];
}

/**
 * A balance may be a bigint because the requester writes bodies with `writeJson`; plain
 * `JSON.stringify` throws on one.
 */
interface EmulationRequest {
  boc: string;
  /** Nano units that accounts, named in raw form, are assumed to have. */
  params?: readonly { address: string; balance: number | bigint }[];
}

/** Proves that a wallet is the user's. */
interface TonConnectProof {
  address: string;
  proof: {
    timestamp: number;
    /**
     * The length counts UTF-8 bytes, not characters: 11 for 'app.example', but more than the
     * character count once a letter lies outside ASCII.
     */
    domain: { length_bytes: number; value: string };
    signature: string;
    payload: string;
    state_init: string;
  };
}

/**
 * Sending a message sets `format` after the caller's options, so they can't undo it. An empty
 * reply then counts as success, while a page or an error told with status 200 still rejects.
 */
export const blockchainOperations = (request: Requester) => ({
  execGetMethodForBlockchainAccount: <Name extends keyof GetMethods>(
    { accountId, methodName, args }: MethodCall<Name>,
    options?: RequestOptions,
  ) =>
    request({
      path: path`/v2/blockchain/accounts/${accountId}/methods/${methodName}`,
      query: { args },
      reply: v.object({ decoded: getMethods[methodName] }),
      options,
    }),

  /** Resolves once the indexer has accepted the message. */
  sendBlockchainMessage: (body: { boc: string }, options?: RequestOptions) =>
    request({
      path: '/v2/blockchain/message',
      body,
      reply: v.string(),
      options: { ...options, format: 'text' },
    }),

  /** The newest first. */
  getAccountTransactions: (accountId: string, query: { limit: number }, options?: RequestOptions) =>
    request({
      path: path`/v2/blockchain/accounts/${accountId}/transactions`,
      query,
      reply: transactions,
      options,
    }),
});

export const walletOperations = (request: Requester) => ({
  emulateMessageToWallet: (body: EmulationRequest, options?: RequestOptions) =>
    request({ path: '/v2/wallet/emulate', body, reply: messageConsequences, options }),

  // Rejects if the reply has no whole number; no 0 is assumed in its place.
  getAccountSeqno: (accountId: string, options?: RequestOptions) =>
    request({ path: path`/v2/wallet/${accountId}/seqno`, reply: seqno, options }),

  tonConnectProof: (body: TonConnectProof, options?: RequestOptions) =>
    request({ path: '/v2/wallet/auth/proof', body, reply: v.object({ token: v.string() }), options }),
});

export const tonconnectOperations = (request: Requester) => ({
  // A TON Connect proof is signed over its payload, so this comes before `tonConnectProof`.
  getTonConnectPayload: (options?: RequestOptions) =>
    request({ path: '/v2/tonconnect/payload', reply: v.object({ payload: v.string() }), options }),
});

export const liteserverOperations = (request: Requester) => ({
  getRawTime: (options?: RequestOptions) =>
    request({ path: '/v2/liteserver/get_time', reply: v.object({ time: v.number() }), options }),
});

/**
 * Neither field has a default, so a reply that lacks one rejects instead of passing for a server
 * in good order.
 */
export const statusOperations = (request: Requester) => ({
  status: (options?: RequestOptions) =>
    request({
      path: '/v2/status',
      /** The latency in seconds. */
      reply: v.object({ rest_online: v.boolean(), indexing_latency: v.number() }),
      options,
    }),
});
