import type { Feature } from '@/navigation/feature';
import { PlaceholderScreen } from '@/screens/placeholders/PlaceholderScreen';
import { PlaceholderSheet } from '@/screens/placeholders/PlaceholderSheet';
import type { SendAnalyticsFrom } from '@/store/analytics';
import type { PlainAmount } from '@/utils/amounts/amount';
import type { SendAsset } from '@/wallet/model/TokenType';
import type { CustomFeeCurrency } from '@/wallet/send/estimate';

/** Presets of the send screen. With an address, an amount and a fee it opens on the confirm step. */
export interface SendRouteParams extends Partial<SendAsset> {
  address?: string;
  comment?: string;
  amount?: PlainAmount;
  /** In TON, or in the jetton when gasless. "0" is unknown. */
  fee?: PlainAmount;
  isBattery?: boolean;
  isGasless?: boolean;
  isForcedGasless?: boolean;
  supportsGasless?: boolean;
  customFeeCurrency?: CustomFeeCurrency;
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
    };
  }
}

export const sendFeature: Feature = {
  pages: {
    Send: { component: PlaceholderScreen },
  },
  sheets: {
    NewConfirmSending: { component: PlaceholderSheet },
  },
};
