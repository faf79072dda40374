import type { Feature } from '@/navigation/feature';
import { PlaceholderScreen } from '@/screens/placeholders/PlaceholderScreen';

declare module '@/utils/routes' {
  interface Routes {
    ScanQR: { onScan(code: string): boolean | undefined | Promise<boolean | undefined> };
  }
}

export const scannerFeature: Feature = {
  pages: {
    ScanQR: { component: PlaceholderScreen },
  },
};
