import type { Feature } from '@/navigation/feature';
import { PlaceholderScreen } from '@/screens/placeholders/PlaceholderScreen';

declare module '@/utils/routes' {
  interface Routes {
    Subscriptions: undefined;
  }
}

export const subscriptionsFeature: Feature = {
  screens: {
    MainStack: {
      Subscriptions: { component: PlaceholderScreen },
    },
  },
};
