import type { Feature } from '@/navigation/feature';
import { late } from '@/navigation/late';
import { PlaceholderScreen } from '@/screens/placeholders/PlaceholderScreen';
import { PlaceholderSheet } from '@/screens/placeholders/PlaceholderSheet';
import { useAfterStart } from '@/store/useAfterStart';

declare module '@/utils/routes' {
  interface Routes {
    ChooseCountry: undefined;
    Swap: { jettonAddress?: string; ft?: string; tt?: string };
    BuyFiat: { currency: string; methodId: string };
    Exchange: { category?: 'buy' | 'sell'; filterMethods?: string[]; hideBuySellSwitch?: boolean };
  }
}

function useFetchMethodsToBuy() {
  useAfterStart(async () => {
    const { useMethodsToBuyStore } = await import('@/shared/exchange/fiat-methods');
    await useMethodsToBuyStore.getState().actions.fetchMethodsToBuy();
  });
}

export const exchangeFeature: Feature = {
  pages: {
    ChooseCountry: { component: late(() => import('./ChooseCountry/ChooseCountry'), 'ChooseCountry') },
    Swap: { component: late(() => import('./Swap'), 'Swap') },
    BuyFiat: {
      component: PlaceholderScreen,
      options: { presentation: 'fullScreenModal', gestureEnabled: false },
    },
  },
  sheets: {
    Exchange: { component: PlaceholderSheet },
  },
  tasks: { Tabs: [useFetchMethodsToBuy] },
};
