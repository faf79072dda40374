import type { Feature } from '@/navigation/feature';
import { late } from '@/navigation/late';
import { AccessConfirmation } from './AccessConfirmation/AccessConfirmation';
import { AppLock } from './AccessConfirmation/AppLock';

declare module '@/utils/routes' {
  interface Routes {
    MainAccessConfirmation: undefined;
    ChangePin: undefined;
    ResetPin: { passcode: string };
    ChangePinBiometry: { passcode: string };
    Security: undefined;
    AccessConfirmation: { withoutBiometryOnOpen?: boolean; walletIdentifier?: string; onGoBack?(): void };
  }
}

export const securityFeature: Feature = {
  screens: {
    MainStack: {
      // Not `late`: the lock is a first screen, and the confirmation shares its form.
      MainAccessConfirmation: { component: AppLock },
      ChangePin: { component: late(() => import('./ChangePin/ChangePin'), 'ChangePin') },
      ResetPin: { component: late(() => import('./ChangePin/ChangePin'), 'ResetPin') },
      ChangePinBiometry: {
        component: late(() => import('./ChangePin/ChangePinBiometry'), 'ChangePinBiometry'),
        options: { gestureEnabled: false },
      },
    },
    SettingsStack: {
      Security: { component: late(() => import('./Security'), 'Security') },
    },
  },
  pages: {
    AccessConfirmation: {
      component: AccessConfirmation,
      // It fills the screen all the same. A browser would hide the sheet beneath, which then loses its height.
      options: { presentation: 'transparentModal', animation: 'fade' },
    },
  },
};
