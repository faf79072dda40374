import type { Feature } from '@/navigation/feature';
import { PlaceholderScreen } from '@/screens/placeholders/PlaceholderScreen';
import { PlaceholderSheet } from '@/screens/placeholders/PlaceholderSheet';

declare module '@/utils/routes' {
  interface Routes {
    RefillBattery: undefined;
    BatterySend: { recipient?: string; jettonMaster?: string };
    '/recharge-by-promo': undefined;
  }
}

export const batteryFeature: Feature = {
  pages: {
    RefillBattery: { component: PlaceholderScreen },
    BatterySend: { component: PlaceholderScreen },
  },
  sheets: {
    '/recharge-by-promo': { component: PlaceholderSheet },
  },
};
