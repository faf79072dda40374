import type { Feature } from '@/navigation/feature';
import { late } from '@/navigation/late';
import { PlaceholderScreen } from '@/screens/placeholders/PlaceholderScreen';
import type { StackParams } from '@/utils/routes';

declare module '@/utils/routes' {
  interface Routes {
    SettingsStack: StackParams<
      'Settings' | 'Security' | 'Backup' | 'Notifications' | 'ChooseCurrency' | 'Language'
    >;
    DeleteAccountDone: { walletIdentifier: string };
    AddressUpdateInfo: undefined;
    Settings: undefined;
    LegalDocuments: undefined;
    FontLicense: undefined;
    ChooseCurrency: undefined;
    Language: undefined;
    '/logout-warning': { isDelete?: boolean };
  }
}

export const settingsFeature: Feature = {
  screens: {
    MainStack: {
      SettingsStack: { stack: { initialRouteName: 'Settings' } },
      DeleteAccountDone: {
        component: late(() => import('./SignOut/DeleteAccountDone'), 'DeleteAccountDone'),
        options: { gestureEnabled: false, animation: 'fade' },
      },
      AddressUpdateInfo: { component: PlaceholderScreen },
    },
    SettingsStack: {
      Settings: { component: late(() => import('./Settings/Settings'), 'Settings', { prefetch: true }) },
      LegalDocuments: { component: PlaceholderScreen },
      FontLicense: { component: PlaceholderScreen },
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
