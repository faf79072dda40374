import { hide, preventAutoHideAsync } from 'expo-splash-screen';

export interface SplashScreen {
  /** Keeps the splash screen up until it is hidden; call it while the first modules load. */
  hold(): void;
  hide(): void;
}

// In a browser the package does nothing, and there is nothing to do.
export const splashScreen: SplashScreen = {
  hold() {
    preventAutoHideAsync().catch(() => {});
  },
  hide,
};
