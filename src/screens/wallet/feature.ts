/*
 * Declares what the wallet tab adds to the app: its screen and tab button, the sheet that switches
 * wallets, and hooks listed as tasks under two navigators. The route types are merged into the
 * shared Routes interface, so their parameters stand beside the components that receive them.
 */
import { t } from '@/i18n/translator';
import type { Feature } from '@/navigation/feature';
import { late } from '@/navigation/late';
import { openSheet } from '@/navigation/navigation';
import { Haptics } from '@/utils/phone/haptics';
import { useTonPriceUpdater } from '@/wallet/hooks/prices';
import { useReloadOnReconnect } from './useReloadOnReconnect';
import { WalletScreen } from './WalletScreen/WalletScreen';

declare module '@/utils/routes' {
  interface Routes {
    Balances: undefined;
    '/switch-wallet': { selected?: string; flashId?: string; onSelect?(identifier: string): void };
  }
}

export const walletFeature: Feature = {
  tabs: {
    Balances: {
      component: WalletScreen,
      // A function, so the label is translated when it is asked for and not once at import.
      getLabel: () => t('wallet.screen_title'),
      icon: 'ic-wallet-28',
      // The sheet opens without parameters, which its route type allows because its fields are all
      // optional.
      onLongPress() {
        Haptics.notificationSuccess();
        openSheet('/switch-wallet');
      },
    },
  },
  tasks: { MainStack: [useTonPriceUpdater], Tabs: [useReloadOnReconnect] },
  sheets: {
    '/switch-wallet': {
      component: late(() => import('./SwitchWalletModal/SwitchWalletModal'), 'SwitchWalletModal', {
        prefetch: true,
      }),
    },
  },
};
