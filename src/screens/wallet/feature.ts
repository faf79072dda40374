import { t } from '@/i18n/translator';
import type { Feature } from '@/navigation/feature';
import { PlaceholderScreen } from '@/screens/placeholders/PlaceholderScreen';
import { PlaceholderSheet } from '@/screens/placeholders/PlaceholderSheet';
import { useTonPriceUpdater } from '@/wallet/hooks/prices';

declare module '@/utils/routes' {
  interface Routes {
    Balances: undefined;
    '/switch-wallet': { selected?: string; flashId?: string; onSelect?(identifier: string): void };
  }
}

export const walletFeature: Feature = {
  tabs: {
    Balances: {
      component: PlaceholderScreen,
      getLabel: () => t('wallet.screen_title'),
      icon: 'ic-wallet-28',
    },
  },
  tasks: { MainStack: [useTonPriceUpdater] },
  sheets: {
    '/switch-wallet': { component: PlaceholderSheet },
  },
};
