import type { Feature } from '@/navigation/feature';
import { PlaceholderScreen } from '@/screens/placeholders/PlaceholderScreen';

declare module '@/utils/routes' {
  interface Routes {
    ReceiveModal: undefined;
    '/receive/jetton/': { jettonAddress: string };
  }
}

export const receiveFeature: Feature = {
  pages: {
    ReceiveModal: { component: PlaceholderScreen },
    '/receive/jetton/': { component: PlaceholderScreen },
  },
};
