import type { Feature } from '@/navigation/feature';
import { PlaceholderScreen } from '@/screens/placeholders/PlaceholderScreen';
import { PlaceholderSheet } from '@/screens/placeholders/PlaceholderSheet';

/** Presets of the send screen. Amounts are decimal texts in the asset's units. */
export interface SendRouteParams {
  /** "ton", a jetton master's address or an inscription's ticker. */
  currency?: string;
  tokenType?: string;
  currencyAdditionalParams?: { type: string };
  address?: string;
  comment?: string;
  amount?: string;
  fee?: string;
  isBattery?: boolean;
  isGasless?: boolean;
  isForcedGasless?: boolean;
  supportsGasless?: boolean;
  customFeeCurrency?: { jetton_master: string; decimals: number; symbol: string };
  /** Unix seconds. */
  expiryTimestamp?: number;
  redirectToActivity?: boolean;
  from?: string;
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
