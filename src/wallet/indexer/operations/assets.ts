/*
 * Describes the questions about domains, NFTs, jettons, rates, staking and inscriptions as typed
 * calls. Ids and names go into the path through the escaping tag, filters go into the query, and
 * the requester checks the reply against the schema given beside them. No call has a body, so all
 * go out as GET, even the one for an inscription's order, whose fields travel in the query.
 */
import * as v from 'valibot';
import { path, type Requester, type RequestOptions } from '../client';
import { dnsRecord } from '../replies/dns';
import { inscriptionOrder, inscriptions, jettonInfo, jettonTransferPayload } from '../replies/jettons';
import { nftItem } from '../replies/nfts';
import { chart, rates } from '../replies/rates';
import { nominatorPools, stakingPools } from '../replies/staking';
import type { OperationEnum } from '../words';

interface InscriptionTransfer {
  destination: string;
  /** In smallest units. */
  amount: string;
  /** The sender in raw form. */
  who: string;
  type: string;
  operation: OperationEnum;
  comment?: string;
  ticker: string;
}

export const dnsOperations = (request: Requester) => ({
  // Rejects with an HttpError when the server answers 404, whereas `SkyvaneInternal.resolveDns`
  // turns that into an empty record.
  dnsResolve: (domainName: string, options?: RequestOptions) =>
    request({ path: path`/v2/dns/${domainName}/resolve`, reply: dnsRecord, options }),
});

export const nftOperations = (request: Requester) => ({
  /** Null where there is no item. */
  getNftItemByAddress: (accountId: string, options?: RequestOptions) =>
    request({ path: path`/v2/nfts/${accountId}`, reply: v.nullable(nftItem), options }),
});

export const jettonOperations = (request: Requester) => ({
  getJettonInfo: (accountId: string, options?: RequestOptions) =>
    request({ path: path`/v2/jettons/${accountId}`, reply: jettonInfo, options }),

  // The account comes first among the arguments but second in the path. Both are plain strings, so
  // the compiler won't notice if a caller swaps them.
  getJettonTransferPayload: (accountId: string, jettonId: string, options?: RequestOptions) =>
    request({
      path: path`/v2/jettons/${jettonId}/transfer/${accountId}/payload`,
      reply: jettonTransferPayload,
      options,
    }),
});

export const rateOperations = (request: Requester) => ({
  // Each field is one string and so one parameter; an array would repeat the parameter's name for
  // each of its values.
  getRates: (query: { tokens: string; currencies: string }, options?: RequestOptions) =>
    request({ path: '/v2/rates', query, reply: rates, options }),

  getChartRates: (
    query: { token: string; currency: string; start_date: number; end_date: number },
    options?: RequestOptions,
  ) => request({ path: '/v2/rates/chart', query, reply: chart, options }),
});

export const stakingOperations = (request: Requester) => ({
  getStakingPools: (
    query: { available_for: string; include_unverified: boolean },
    options?: RequestOptions,
  ) => request({ path: '/v2/staking/pools', query, reply: stakingPools, options }),

  getAccountNominatorsPools: (accountId: string, options?: RequestOptions) =>
    request({ path: path`/v2/staking/nominator/${accountId}/pools`, reply: nominatorPools, options }),
});

export const experimentalOperations = (request: Requester) => ({
  // The id arrives in an object but is used for the path alone; no query is sent.
  getAccountInscriptions: ({ accountId }: { accountId: string }, options?: RequestOptions) =>
    request({
      path: path`/v2/experimental/accounts/${accountId}/inscriptions`,
      reply: inscriptions,
      options,
    }),

  // The whole object becomes the query under its own field names, so renaming a field of
  // `InscriptionTransfer` changes what the server receives.
  getInscriptionOpTemplate: (query: InscriptionTransfer, options?: RequestOptions) =>
    request({ path: '/v2/experimental/inscriptions/op-template', query, reply: inscriptionOrder, options }),
});
