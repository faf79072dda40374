import { useEffect } from 'react';
import type { Feature } from '@/navigation/feature';
import { late } from '@/navigation/late';
import { store } from '@/store/store';
import { walletActions } from '@/store/wallet/slice';
import type { StackParams } from '@/utils/routes';
import type { ChooseWalletsParams } from './ChooseWallets/ChooseWallets';
import type { CreatePinParams } from './CreatePin';
import { StartScreen } from './Start/StartScreen';

declare module '@/utils/routes' {
  interface Routes {
    Start: undefined;
    CreateWalletStack: StackParams<'CreateWalletPasscode' | 'CreateWalletNotifications'>;
    ImportWalletStack: StackParams<
      | 'ImportWallet'
      | 'ChooseWallets'
      | 'ImportWalletPasscode'
      | 'ImportWalletNotifications'
      | 'PairSignerScreen'
      | 'ChooseLedgerWallets'
      | 'ConfirmKeystoneWallet'
    >;
    AddWatchOnlyStack: StackParams<'AddWatchOnly' | 'AddWatchOnlyNotifications'>;
    CreateWalletPasscode: CreatePinParams;
    CreateWalletNotifications: { identifiers: string[] };
    ImportWallet: { testnet?: boolean };
    ChooseWallets: ChooseWalletsParams;
    ImportWalletPasscode: CreatePinParams;
    ImportWalletNotifications: { identifiers: string[] };
    AddWatchOnly: undefined;
    AddWatchOnlyNotifications: { identifiers: string[] };
    CustomizeWallet: { identifiers?: string[] };
    '/add-wallet': { isTonConnect?: boolean; isImport?: boolean };
  }
}

const passcodeStep = { component: late(() => import('./CreatePin'), 'CreatePin', { prefetch: true }) };
const pushStep = {
  component: late(() => import('./SetupNotifications'), 'SetupNotifications'),
  options: { gestureEnabled: false },
};

/** An imported phrase never outlives its stack. */
function useForgetPhraseOnExit() {
  useEffect(() => () => void store.dispatch(walletActions.clearGeneratedVault()), []);
}

export const onboardingFeature: Feature = {
  screens: {
    MainStack: {
      Start: { component: StartScreen },
      CreateWalletStack: { stack: { initialRouteName: 'CreateWalletPasscode' } },
      ImportWalletStack: { stack: { initialRouteName: 'ImportWallet' } },
      AddWatchOnlyStack: { stack: { initialRouteName: 'AddWatchOnly' } },
    },
    CreateWalletStack: {
      CreateWalletPasscode: passcodeStep,
      CreateWalletNotifications: pushStep,
    },
    ImportWalletStack: {
      ImportWallet: { component: late(() => import('./ImportWallet/ImportWallet'), 'ImportWallet') },
      ChooseWallets: { component: late(() => import('./ChooseWallets/ChooseWallets'), 'ChooseWallets') },
      ImportWalletPasscode: passcodeStep,
      ImportWalletNotifications: pushStep,
    },
    AddWatchOnlyStack: {
      AddWatchOnly: { component: late(() => import('./WatchOnly/AddWatchOnly'), 'AddWatchOnly') },
      AddWatchOnlyNotifications: pushStep,
    },
  },
  pages: {
    CustomizeWallet: {
      component: late(() => import('./CustomizeWallet/CustomizeWallet'), 'CustomizeWallet'),
    },
  },
  sheets: {
    '/add-wallet': {
      component: late(() => import('./AddWalletModal/AddWalletModal'), 'AddWalletModal', { prefetch: true }),
    },
  },
  tasks: { ImportWalletStack: [useForgetPhraseOnExit] },
};
