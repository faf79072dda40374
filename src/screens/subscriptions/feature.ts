import type { Feature } from '@/navigation/feature';
import { PlaceholderScreen } from '@/screens/placeholders/PlaceholderScreen';
import { PlaceholderSheet } from '@/screens/placeholders/PlaceholderSheet';
import type { SubscriptionInvoice } from '@/wallet/managers/SubscriptionsManager';

declare module '@/utils/routes' {
  interface Routes {
    Subscriptions: undefined;
    CREATE_SUBSCRIPTION: { subscription: SubscriptionInvoice | null; fee: string | null; isEdit: boolean };
  }
}

export const subscriptionsFeature: Feature = {
  screens: {
    MainStack: {
      Subscriptions: { component: PlaceholderScreen },
    },
  },
  sheets: {
    CREATE_SUBSCRIPTION: { component: PlaceholderSheet },
  },
};
