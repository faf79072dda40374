/*
 * Declares the onboarding routes with their parameters and maps each to its component. Start and
 * four nested stacks sit in the main stack, while wallet customization is a page and the
 * add-wallet choice a sheet. Nearly everything but Start is loaded late, and steps shared between
 * stacks are defined once and registered under several route names. Leaving the import or
 * migration stack also clears the generated vault from the store.
 */
import { useEffect } from 'react';
import type { Feature } from '@/navigation/feature';
import { late } from '@/navigation/late';
import { store } from '@/store/store';
import { walletActions } from '@/store/wallet/slice';
import type { StackParams } from '@/utils/routes';
import { vd } from '@/wallet/vd';
import type { ChooseWalletsParams } from './ChooseWallets/ChooseWallets';
import type { CreatePinParams } from './CreatePin';
import { StartScreen } from './Start/StartScreen';

/**
 * Merges these entries into the app-wide Routes interface, so the compiler checks the parameters
 * of each route. A route typed undefined takes none; a stack lists the names of the screens it may
 * open.
 */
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
    MigrationStack: undefined;
    CreateWalletPasscode: CreatePinParams;
    CreateWalletNotifications: { identifiers: string[] };
    ImportWallet: { testnet?: boolean };
    ChooseWallets: ChooseWalletsParams;
    ImportWalletPasscode: CreatePinParams;
    ImportWalletNotifications: { identifiers: string[] };
    AddWatchOnly: undefined;
    AddWatchOnlyNotifications: { identifiers: string[] };
    MigrationStartScreen: undefined;
    MigrationPasscode: undefined;
    MigrationCreatePasscode: { mnemonic: string };
    MigrationChooseWallets: ChooseWalletsParams;
    CustomizeWallet: { identifiers?: string[] };
    '/add-wallet': { isImport?: boolean };
  }
}

/**
 * The create and import stacks share this component; what differs between the two flows arrives
 * through CreatePinParams. It is prefetched, unlike the notification step below.
 */
const passcodeStep = { component: late(() => import('./CreatePin'), 'CreatePin', { prefetch: true }) };
/**
 * Three stacks end with this step. It receives the identifiers of wallets that already exist, so
 * the back swipe is turned off: it would lead back into a form whose work is done.
 */
const pushStep = {
  component: late(() => import('./SetupNotifications'), 'SetupNotifications'),
  options: { gestureEnabled: false },
};

/**
 * Registered as ChooseWallets for an import and as MigrationChooseWallets for a migration, both
 * with the same parameters.
 */
const chooseWalletsStep = { component: late(() => import('./ChooseWallets/ChooseWallets'), 'ChooseWallets') };

/** Biometry is offered to whoever used it in the older app, unless this phone has none. */
const getFirstMigrationStep = () =>
  vd.migrationData?.biometryEnabled && vd.biometry.isAvailable ? 'MigrationStartScreen' : 'MigrationPasscode';

/** An imported phrase never outlives its stack. */
function useForgetPhraseOnExit() {
  // The outer function does nothing on mount and returns the cleanup, which the empty dependency
  // list limits to unmounting. The void drops the value of dispatch, since a cleanup should return
  // nothing.
  useEffect(() => () => void store.dispatch(walletActions.clearGeneratedVault()), []);
}

/**
 * MigrationStack is given getFirstMigrationStep itself and not its result: calling it here would
 * read the migration data and the biometry state while this module loads, perhaps before either is
 * known.
 */
export const onboardingFeature: Feature = {
  screens: {
    MainStack: {
      Start: { component: StartScreen },
      CreateWalletStack: { stack: { initialRouteName: 'CreateWalletPasscode' } },
      ImportWalletStack: { stack: { initialRouteName: 'ImportWallet' } },
      AddWatchOnlyStack: { stack: { initialRouteName: 'AddWatchOnly' } },
      MigrationStack: { stack: { initialRouteName: getFirstMigrationStep } },
    },
    CreateWalletStack: {
      CreateWalletPasscode: passcodeStep,
      CreateWalletNotifications: pushStep,
    },
    ImportWalletStack: {
      ImportWallet: { component: late(() => import('./ImportWallet/ImportWallet'), 'ImportWallet') },
      ChooseWallets: chooseWalletsStep,
      ImportWalletPasscode: passcodeStep,
      ImportWalletNotifications: pushStep,
    },
    AddWatchOnlyStack: {
      AddWatchOnly: { component: late(() => import('./WatchOnly/AddWatchOnly'), 'AddWatchOnly') },
      AddWatchOnlyNotifications: pushStep,
    },
    MigrationStack: {
      MigrationStartScreen: {
        component: late(() => import('./Migration/MigrationStartScreen'), 'MigrationStartScreen'),
      },
      MigrationPasscode: {
        component: late(() => import('./Migration/MigrationPasscode'), 'MigrationPasscode'),
      },
      MigrationCreatePasscode: {
        component: late(() => import('./Migration/MigrationCreatePasscode'), 'MigrationCreatePasscode'),
      },
      MigrationChooseWallets: chooseWalletsStep,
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
  tasks: { ImportWalletStack: [useForgetPhraseOnExit], MigrationStack: [useForgetPhraseOnExit] },
};
