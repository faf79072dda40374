import type { Feature } from '@/navigation/feature';
import { PlaceholderSheet } from '@/screens/placeholders/PlaceholderSheet';
import type { InsufficientFundsParams } from '@/wallet/send/funds';

declare module '@/utils/routes' {
  interface Routes {
    InsufficientFunds: InsufficientFundsParams;
    SignRaw: {
      params: object;
      options: object;
      walletIdentifier: string;
      consequences?: object;
      isBattery?: boolean;
      redirectToActivity?: boolean;
      onSuccess?(boc: string): void;
      onDismiss?(): void;
    };
  }
}

export const signingFeature: Feature = {
  sheets: {
    InsufficientFunds: { component: PlaceholderSheet },
    SignRaw: { component: PlaceholderSheet },
  },
};
