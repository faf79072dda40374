import type { AppStateName } from '../app-state/types';
import type { BiometryType } from '../biometry/types';
import type { HapticKind } from '../haptics/types';

/** What tests and people use in a browser to play the phone's part; each facility adds its own members. */
export interface WindowDevice {
  /** The system hands the app a link. */
  openUrl(url: string): void;
  /** Addresses that the app asked the system to open. */
  readonly opened: readonly string[];
  /** The last text put on the clipboard. */
  readonly copied: string | null;
  readonly haptics: readonly HapticKind[];
  readonly biometry: PlayedBiometry;
  appState(state: AppStateName): void;
  /** The on-screen keyboard takes this height; 0 closes it. */
  keyboard(height: number): void;
}

export interface PlayedBiometry {
  types: BiometryType[];
  enrolled: boolean;
  answer: 'accept' | 'cancel' | 'fail';
}

declare global {
  interface Window {
    device: WindowDevice;
  }
}
