/*
 * Registers the battery's screens with the navigation: two pages, a sheet for recharging by promo
 * code, and the handler of the "/battery" link. Each is given as a function that imports its
 * module, so registering the feature doesn't load the screens themselves.
 */
import type { Feature } from '@/navigation/feature';
import { late } from '@/navigation/late';

/**
 * Merges these routes into the app's shared Routes interface. Undefined stands for a route without
 * parameters.
 */
declare module '@/utils/routes' {
  interface Routes {
    RefillBattery: undefined;
    /** Without a recipient it is a gift; without a jetton it is paid in Toncoin. */
    BatterySend: { recipient?: string; jettonMaster?: string };
    '/recharge-by-promo': undefined;
  }
}

const RefillBatteryModal = late(() => import('./RefillBattery/RefillBatteryModal'), 'RefillBatteryModal');

export const batteryFeature: Feature = {
  pages: {
    RefillBattery: { component: RefillBatteryModal },
    BatterySend: { component: late(() => import('./BatterySend/BatterySend'), 'BatterySend') },
  },
  sheets: {
    '/recharge-by-promo': {
      component: late(() => import('./RechargeByPromoModal'), 'RechargeByPromoModal'),
    },
  },
  links: { '/battery': async (request) => (await import('./links')).openBatteryLink(request) },
};
