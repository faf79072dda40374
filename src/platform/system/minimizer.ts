import { BackHandler } from 'react-native';

export interface Minimizer {
  /** Sends the app to the background, which uncovers the app that opened it. */
  goBack(): void;
}

// On Android this moves the task back and keeps the app alive. iOS has no public call for it, and does nothing:
// there the status bar offers the way back.
export const minimizer: Minimizer = { goBack: () => BackHandler.exitApp() };
