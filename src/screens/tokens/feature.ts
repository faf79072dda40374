import type { Feature } from '@/navigation/feature';
import { PlaceholderScreen } from '@/screens/placeholders/PlaceholderScreen';
import { PlaceholderSheet } from '@/screens/placeholders/PlaceholderSheet';

declare module '@/utils/routes' {
  interface Routes {
    Wallet: { currency?: string };
    Jetton: { jettonAddress: string };
    Inscription: { ticker: string; type: string };
    ManageTokens: { initialTab?: 'tokens' | 'collectibles' | 'inscriptions' };
    ReceiveInscription: { ticker: string; type: string };
    TokenDetails: { jetton?: object; nft?: object | string };
  }
}

export const tokensFeature: Feature = {
  screens: {
    MainStack: {
      Wallet: { component: PlaceholderScreen },
      Jetton: { component: PlaceholderScreen },
      Inscription: { component: PlaceholderScreen },
      ManageTokens: { component: PlaceholderScreen, options: { gestureEnabled: false } },
    },
  },
  pages: {
    ReceiveInscription: { component: PlaceholderScreen },
  },
  sheets: {
    TokenDetails: { component: PlaceholderSheet },
  },
};
