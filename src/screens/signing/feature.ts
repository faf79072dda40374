import type { Feature } from '@/navigation/feature';
import { PlaceholderSheet } from '@/screens/placeholders/PlaceholderSheet';

declare module '@/utils/routes' {
  interface Routes {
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
    SignRaw: { component: PlaceholderSheet },
  },
};
