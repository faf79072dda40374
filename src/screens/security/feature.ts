import type { Feature } from '@/navigation/feature';
import { PlaceholderScreen } from '@/screens/placeholders/PlaceholderScreen';

declare module '@/utils/routes' {
  interface Routes {
    MainAccessConfirmation: undefined;
    ChangePin: undefined;
    ResetPin: { passcode: string };
    ChangePinBiometry: { passcode: string };
    Security: undefined;
    AccessConfirmation: { withoutBiometryOnOpen?: boolean; walletIdentifier?: string };
  }
}

export const securityFeature: Feature = {
  screens: {
    MainStack: {
      MainAccessConfirmation: { component: PlaceholderScreen },
      ChangePin: { component: PlaceholderScreen },
      ResetPin: { component: PlaceholderScreen },
      ChangePinBiometry: { component: PlaceholderScreen, options: { gestureEnabled: false } },
    },
    SettingsStack: {
      Security: { component: PlaceholderScreen },
    },
  },
  pages: {
    AccessConfirmation: {
      component: PlaceholderScreen,
      options: { presentation: 'fullScreenModal', animation: 'fade' },
    },
  },
};
