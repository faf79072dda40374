import type { Feature } from '@/navigation/feature';
import { PlaceholderScreen } from '@/screens/placeholders/PlaceholderScreen';
import { PlaceholderSheet } from '@/screens/placeholders/PlaceholderSheet';
import type { StackParams } from '@/utils/routes';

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
    CreateWalletPasscode: { isImport?: boolean; isTestnet?: boolean };
    CreateWalletNotifications: { identifiers: string[] };
    ImportWallet: { testnet?: boolean };
    ChooseWallets: {
      walletsInfo: object[];
      mnemonic: string;
      lockupConfig: object | null;
      isTestnet: boolean;
      isMigration?: boolean;
      onDone?(versions: string[]): Promise<void>;
    };
    ImportWalletPasscode: { isImport?: boolean; isTestnet?: boolean };
    ImportWalletNotifications: { identifiers: string[] };
    AddWatchOnly: undefined;
    AddWatchOnlyNotifications: { identifiers: string[] };
    CustomizeWallet: { identifiers?: string[] };
    '/add-wallet': { isTonConnect?: boolean; isImport?: boolean };
  }
}

export const onboardingFeature: Feature = {
  screens: {
    MainStack: {
      Start: { component: PlaceholderScreen },
      CreateWalletStack: { stack: { initialRouteName: 'CreateWalletPasscode' } },
      ImportWalletStack: { stack: { initialRouteName: 'ImportWallet' } },
      AddWatchOnlyStack: { stack: { initialRouteName: 'AddWatchOnly' } },
    },
    CreateWalletStack: {
      CreateWalletPasscode: { component: PlaceholderScreen },
      CreateWalletNotifications: { component: PlaceholderScreen },
    },
    ImportWalletStack: {
      ImportWallet: { component: PlaceholderScreen },
      ChooseWallets: { component: PlaceholderScreen },
      ImportWalletPasscode: { component: PlaceholderScreen },
      ImportWalletNotifications: { component: PlaceholderScreen },
    },
    AddWatchOnlyStack: {
      AddWatchOnly: { component: PlaceholderScreen },
      AddWatchOnlyNotifications: { component: PlaceholderScreen },
    },
  },
  pages: {
    CustomizeWallet: { component: PlaceholderScreen },
  },
  sheets: {
    '/add-wallet': { component: PlaceholderSheet },
  },
};
