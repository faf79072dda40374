/*
 * Registers the scanner as a lazily loaded, prefetched page and declares its route parameter.
 */
import type { Feature } from '@/navigation/feature';
import { late } from '@/navigation/late';

declare module '@/utils/routes' {
  interface Routes {
    /**
     * True closes the scanner; false or undefined lets it read on.
     */
    ScanQR: { onScan(code: string): boolean | undefined | Promise<boolean | undefined> };
  }
}

export const scannerFeature: Feature = {
  pages: {
    ScanQR: { component: late(() => import('./ScanQR'), 'ScanQR', { prefetch: true }) },
  },
};
