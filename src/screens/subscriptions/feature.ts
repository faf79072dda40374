import type { Feature } from '@/navigation/feature';
import { late } from '@/navigation/late';

declare module '@/utils/routes' {
  interface Routes {
    Subscriptions: undefined;
    /** An invoice to subscribe to, or the plugin's address of what the wallet has subscribed to. */
    CREATE_SUBSCRIPTION: { invoiceId: string } | { address: string };
  }
}

const load = () => import('./entry');

export const subscriptionsFeature: Feature = {
  screens: {
    MainStack: {
      Subscriptions: { component: late(load, 'Subscriptions') },
    },
  },
  sheets: {
    CREATE_SUBSCRIPTION: { component: late(load, 'CreateSubscription') },
  },
  links: {
    '/subscribe/:invoiceId': async (request) => (await load()).openSubscribeLink(request),
  },
};
