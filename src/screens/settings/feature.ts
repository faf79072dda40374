/*
 * Registers the settings screens and the logout sheet with navigation, and declares the params of
 * their routes. The components come through `late` by a dynamic `import()`, with `Settings` alone
 * marked for prefetching.
 */
import type { Feature } from '@/navigation/feature';
import { late } from '@/navigation/late';
import type { StackParams } from '@/utils/routes';

/**
 * Declaration merging adds these routes to the shared `Routes` interface. It exists for the type
 * checker only, so a route declared here must also be registered to be reachable.
 */
declare module '@/utils/routes' {
  interface Routes {
    SettingsStack: StackParams<
      'Settings' | 'Security' | 'Backup' | 'Notifications' | 'ChooseCurrency' | 'Language'
    >;
    DeleteAccountDone: undefined;
    AddressUpdateInfo: undefined;
    Settings: undefined;
    LegalDocuments: undefined;
    FontLicense: undefined;
    ChooseCurrency: undefined;
    Language: undefined;
    '/logout-warning': { isDelete?: boolean };
  }
}

/**
 * `DeleteAccountDone` sits in `MainStack`, beside the settings stack and not in it. With gestures
 * off it can't be swiped away, which goes with its own blocking of the back button.
 */
export const settingsFeature: Feature = {
  screens: {
    MainStack: {
      SettingsStack: { stack: { initialRouteName: 'Settings' } },
      DeleteAccountDone: {
        component: late(() => import('./SignOut/DeleteAccountDone'), 'DeleteAccountDone'),
        options: { gestureEnabled: false, animation: 'fade' },
      },
      AddressUpdateInfo: { component: late(() => import('./AddressUpdateInfo'), 'AddressUpdateInfo') },
    },
    SettingsStack: {
      Settings: { component: late(() => import('./Settings/Settings'), 'Settings', { prefetch: true }) },
      LegalDocuments: { component: late(() => import('./Legal/LegalDocuments'), 'LegalDocuments') },
      FontLicense: { component: late(() => import('./Legal/FontLicense'), 'FontLicense') },
      ChooseCurrency: { component: late(() => import('./ChooseCurrencyScreen'), 'ChooseCurrencyScreen') },
      Language: { component: late(() => import('./SelectLanguage'), 'SelectLanguage') },
    },
  },
  sheets: {
    '/logout-warning': {
      component: late(() => import('./SignOut/LogoutWarningModal'), 'LogoutWarningModal'),
    },
  },
};
