import * as v from 'valibot';
import { type Operation, path } from '../client';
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

export const dnsOperations = (operation: Operation) => ({
  dnsResolve: operation((domainName: string) => ({
    path: path`/v2/dns/${domainName}/resolve`,
    reply: dnsRecord,
  })),
});

export const nftOperations = (operation: Operation) => ({
  /** Null where there is no item. */
  getNftItemByAddress: operation((accountId: string) => ({
    path: path`/v2/nfts/${accountId}`,
    reply: v.nullable(nftItem),
  })),
});

export const jettonOperations = (operation: Operation) => ({
  getJettonInfo: operation((accountId: string) => ({
    path: path`/v2/jettons/${accountId}`,
    reply: jettonInfo,
  })),

  getJettonTransferPayload: operation((accountId: string, jettonId: string) => ({
    path: path`/v2/jettons/${jettonId}/transfer/${accountId}/payload`,
    reply: jettonTransferPayload,
  })),
});

export const rateOperations = (operation: Operation) => ({
  getRates: operation((query: { tokens: string; currencies: string }) => ({
    path: '/v2/rates',
    query,
    reply: rates,
  })),

  getChartRates: operation(
    (query: { token: string; currency: string; start_date: number; end_date: number }) => ({
      path: '/v2/rates/chart',
      query,
      reply: chart,
    }),
  ),
});

export const stakingOperations = (operation: Operation) => ({
  getStakingPools: operation((query: { available_for: string; include_unverified: boolean }) => ({
    path: '/v2/staking/pools',
    query,
    reply: stakingPools,
  })),

  getAccountNominatorsPools: operation((accountId: string) => ({
    path: path`/v2/staking/nominator/${accountId}/pools`,
    reply: nominatorPools,
  })),
});

export const experimentalOperations = (operation: Operation) => ({
  getAccountInscriptions: operation(({ accountId }: { accountId: string }) => ({
    path: path`/v2/experimental/accounts/${accountId}/inscriptions`,
    reply: inscriptions,
  })),

  getInscriptionOpTemplate: operation((query: InscriptionTransfer) => ({
    path: '/v2/experimental/inscriptions/op-template',
    query,
    reply: inscriptionOrder,
  })),
});
