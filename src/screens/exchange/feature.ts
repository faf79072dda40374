import type { Feature } from '@/navigation/feature';
import { late } from '@/navigation/late';
import { PlaceholderScreen } from '@/screens/placeholders/PlaceholderScreen';
import { PlaceholderSheet } from '@/screens/placeholders/PlaceholderSheet';

declare module '@/utils/routes' {
  interface Routes {
    ChooseCountry: undefined;
    Swap: { jettonAddress?: string; ft?: string; tt?: string };
    BuyFiat: { currency: string; methodId: string };
    Exchange: { category?: 'buy' | 'sell'; filterMethods?: string[]; hideBuySellSwitch?: boolean };
  }
}

export const exchangeFeature: Feature = {
  pages: {
    ChooseCountry: { component: PlaceholderScreen },
    Swap: { component: late(() => import('./Swap'), 'Swap') },
    BuyFiat: {
      component: PlaceholderScreen,
      options: { presentation: 'fullScreenModal', gestureEnabled: false },
    },
  },
  sheets: {
    Exchange: { component: PlaceholderSheet },
  },
};
