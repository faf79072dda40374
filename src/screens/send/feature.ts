import type { Feature } from '@/navigation/feature';
import { late } from '@/navigation/late';
import { PlaceholderSheet } from '@/screens/placeholders/PlaceholderSheet';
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

declare module '@/utils/routes' {
  interface Routes {
    Send: SendRouteParams;
    NewConfirmSending: {
      currency: string;
      address: string;
      amount: string;
      comment: string;
      fee: string;
      tokenType: string;
      methodId?: string;
      expiryTimestamp?: number;
      redirectToActivity?: boolean;
    };
  }
}

const load = () => import('./entry');

export const sendFeature: Feature = {
  pages: {
    Send: { component: late(load, 'SendNew', { prefetch: true }) },
  },
  sheets: {
    NewConfirmSending: { component: PlaceholderSheet },
  },
  links: {
    '/inscription-transfer/:address': async (request) => (await load()).openInscriptionLink(request),
    '/transfer/:address': async (request) => (await load()).openTransferLink(request),
    '/transfer': async (request) => (await load()).openBlankTransferLink(request),
  },
};
