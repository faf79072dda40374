import type { Feature } from '@/navigation/feature';
import { late } from '@/navigation/late';
import type { SendAnalyticsFrom } from '@/store/analytics';
import type { PlainAmount } from '@/utils/amounts/amount';
import type { SendAsset } from '@/wallet/model/TokenType';
import type { FeeQuote } from './fee-quote';

/** Presets of the send screen. With an address, an amount and a fee it opens on the confirm step. */
export interface SendRouteParams extends Partial<SendAsset>, Partial<FeeQuote> {
  address?: string;
  comment?: string;
  amount?: PlainAmount;
  /** Unix seconds. */
  expiryTimestamp?: number;
  redirectToActivity?: boolean;
  from?: `${SendAnalyticsFrom}`;
}

/** The Toncoin that a provider's page asks for. */
export interface ProviderTransfer extends SendAsset {
  address: string;
  amount: PlainAmount;
  comment: string;
  /** "0" is unknown. */
  fee: PlainAmount;
  /** Of the provider. */
  methodId: string;
  /** Unix seconds. */
  expiryTimestamp?: number;
}

declare module '@/utils/routes' {
  interface Routes {
    Send: SendRouteParams;
    DevLegacySend: SendRouteParams;
    NewConfirmSending: ProviderTransfer;
  }
}

// One script for all, so that prefetching one screen brings the others.
const load = () => import('./entry');

export const sendFeature: Feature = {
  pages: {
    Send: { component: late(load, 'SendNew', { prefetch: true }) },
  },
  screens: {
    // Nothing leads here but a developers' start page.
    DevStack: { DevLegacySend: { component: late(load, 'Send') } },
  },
  sheets: {
    NewConfirmSending: { component: late(load, 'NewConfirmSending') },
  },
  links: {
    '/inscription-transfer/:address': async (request) => (await load()).openInscriptionLink(request),
    '/transfer/:address': async (request) => (await load()).openTransferLink(request),
    '/transfer': async (request) => (await load()).openBlankTransferLink(request),
  },
};
