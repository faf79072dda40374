/*
 * Registers four sheets and two deep link patterns, and adds the sheets' parameters to the
 * app-wide Routes interface by declaration merging. Each sheet is a dynamic import wrapped in
 * late, so this module names the screens without importing them statically. Both link handlers
 * load the same module and pass the request on whole.
 */
import type { Feature } from '@/navigation/feature';
import { late } from '@/navigation/late';
import type { SignRawOptions, SignRawParams } from '@/shared/signing/request';
import type { MessageConsequences } from '@/wallet/indexer/replies/events';
import type { InsufficientFundsParams } from '@/wallet/send/funds';

declare module '@/utils/routes' {
  interface Routes {
    InsufficientFunds: InsufficientFundsParams;
    SignRaw: {
      params: SignRawParams;
      options: SignRawOptions;
      walletIdentifier: string;
      consequences?: MessageConsequences;
      isBattery?: boolean;
      redirectToActivity?: boolean;
      onSuccess?(boc: string): void;
      onDismiss?(failure?: unknown): void;
    };
    AboutRiskAmountModal: { title: string; withNft: boolean };
    AddressMismatch: { source: string; onSwitchAddress(): void };
  }
}

/**
 * Dynamic imports of one module give the same instance, so the two handlers share its evaluation,
 * and it isn't loaded before the first link arrives.
 */
const loadTxRequests = () => import('./txrequest/txrequest-links');

export const signingFeature: Feature = {
  sheets: {
    InsufficientFunds: {
      component: late(() => import('./InsufficientFunds/InsufficientFundsModal'), 'InsufficientFundsModal'),
    },
    SignRaw: { component: late(() => import('./SignRaw/SignRawModal'), 'SignRawModal') },
    AboutRiskAmountModal: { component: late(() => import('./AboutRiskAmountModal'), 'AboutRiskAmountModal') },
    AddressMismatch: { component: late(() => import('./AddressMismatchModal'), 'AddressMismatchModal') },
  },
  links: {
    '/v1/txrequest-url/*': async (request) => (await loadTxRequests()).openTxRequestUrl(request),
    '/v1/txrequest-inline/*': async (request) => (await loadTxRequests()).openInlineTxRequest(request),
  },
};
