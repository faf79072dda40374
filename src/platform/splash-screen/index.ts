import { hide, preventAutoHideAsync } from 'expo-splash-screen';
import type { SplashScreen } from './types';

// In a browser the package does nothing, and there is nothing to do.
export const splashScreen: SplashScreen = {
  hold() {
    preventAutoHideAsync().catch(() => {});
  },
  hide,
};
