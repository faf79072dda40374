import type { Feature } from '@/navigation/feature';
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
    Swap: { component: PlaceholderScreen },
    BuyFiat: {
      component: PlaceholderScreen,
      options: { presentation: 'fullScreenModal', gestureEnabled: false },
    },
  },
  sheets: {
    Exchange: { component: PlaceholderSheet },
  },
};
