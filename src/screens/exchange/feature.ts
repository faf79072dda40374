/*
 * Registers the exchange pages, sheets and links with the navigation, and declares the parameters
 * that their routes take. Components and link handlers are reached through dynamic imports, so
 * registering them doesn't load their modules. A task on `Tabs` fetches the buying methods.
 */
import type { Feature } from '@/navigation/feature';
import { late } from '@/navigation/late';
import { useAfterStart } from '@/store/useAfterStart';

/**
 * Merges these routes into the shared interface, for the type checker alone. A route typed
 * `undefined` takes no parameters.
 */
declare module '@/utils/routes' {
  interface Routes {
    ChooseCountry: undefined;
    /**
     * For the token to sell, `ft` wins over `jettonAddress`, and "TON" is used when both are
     * missing.
     */
    Swap: { jettonAddress?: string; ft?: string; tt?: string };
    BuyFiat: { currency: string; methodId: string };
    OldExchange: undefined;
    Exchange: { category?: 'buy' | 'sell'; filterMethods?: string[]; hideBuySellSwitch?: boolean };
  }
}

/**
 * The module system caches the import, so later links reuse the loaded module.
 */
const loadLinks = () => import('./links');

/**
 * The store is imported inside the callback, which keeps it from loading along with this
 * registration.
 */
function useFetchMethodsToBuy() {
  useAfterStart(async () => {
    const { useMethodsToBuyStore } = await import('@/shared/exchange/fiat-methods');
    await useMethodsToBuyStore.getState().actions.fetchMethodsToBuy();
  });
}

export const exchangeFeature: Feature = {
  pages: {
    ChooseCountry: { component: late(() => import('./ChooseCountry/ChooseCountry'), 'ChooseCountry') },
    Swap: { component: late(() => import('./Swap/Swap'), 'Swap') },
    BuyFiat: {
      component: late(() => import('./BuyFiat/BuyFiat'), 'BuyFiat'),
      options: { presentation: 'fullScreenModal', gestureEnabled: false },
    },
  },
  sheets: {
    Exchange: { component: late(() => import('./ExchangeModal/ExchangeModal'), 'ExchangeModal') },
    OldExchange: { component: late(() => import('./OldExchange'), 'OldExchange') },
  },
  links: {
    '/buy-ton': async (request) => (await loadLinks()).openExchangeLink(request),
    '/exchange': async (request) => (await loadLinks()).openExchangeLink(request),
    '/swap': async (request) => (await loadLinks()).openSwapLink(request),
    '/exchange/:id': async (request) => (await loadLinks()).openProviderLink(request),
  },
  tasks: { Tabs: [useFetchMethodsToBuy] },
};
