import type { AppStateName } from '../system/app-state';
import type { BiometricSensor } from '../system/biometry';
import type { AdapterState, BluetoothAccess, BluetoothPermission } from '../system/bluetooth/types';
import type { HapticKind } from '../system/haptics';
import type { AppPackage } from '../system/package-installer';
import type { Permission } from '../system/permission';
import type { PushData, PushMessage } from '../system/push/types';
import type { Connected } from '../system/reachability';
import type { SystemBarsLook } from '../system/system-bars/types';

/**
 * What tests and people use in a browser to play the phone's part; each facility adds its own members. Settings
 * are changed by assigning their fields, and those of `biometry`, `appStore` and of permissions outlive a reload.
 */
export interface WindowDevice {
  /** The system hands the app a link. */
  openUrl(url: string): void;
  /** Addresses that the app asked the system to open. */
  readonly opened: readonly string[];
  /** Beginnings of addresses that no app on this phone opens. */
  refused: string[];
  /** The last text put on the clipboard. */
  readonly copied: string | null;
  /** Texts handed to the share sheet. */
  readonly shared: readonly string[];
  readonly haptics: readonly HapticKind[];
  readonly biometry: PlayedBiometry;
  readonly disk: { full: boolean };
  appState(state: AppStateName): void;
  /** How often the app has sent itself to the background. */
  readonly minimized: number;
  /** Reachability; null is "not known yet". */
  online(connected: Connected): void;
  /** The on-screen keyboard takes this height; 0 closes it. */
  keyboard(height: number): void;
  /** The hardware back button. */
  back(): void;
  /** The camera sees this QR text; resolves once a camera of the app has read it. */
  scan(text: string): Promise<void>;
  readonly torch: boolean;
  readonly cameraPermission: PlayedPermission;
  /** A push message arrives; it is a data message unless it has something to show. */
  push(data: PushData, notification?: PushMessage['notification']): Promise<void>;
  /** The user taps a notification with this data. */
  openPush(data: PushData): void;
  readonly pushPermission: PlayedPermission;
  readonly systemBars: SystemBarsLook;
  readonly appStore: PlayedAppStore;
  /** Packages that Android's installer was opened with. There once the wallet tab has settled. */
  readonly installed: readonly AppPackage[];
  /** There from the first Ledger sheet on, like `ledger`. */
  readonly bluetooth: PlayedBluetooth;
  readonly ledger: PlayedLedger;
}

/** The adapter's state, and what the user answers when asked for each permission. */
export interface PlayedBluetooth extends Record<BluetoothPermission, BluetoothAccess> {
  state: AdapterState;
}

/** The one Ledger nearby. */
export interface PlayedLedger {
  /** With another id it is another device, and the one before has gone. */
  id: string;
  /** Any text; its keys follow from it. */
  seed: string;
  locked: boolean;
  /** The open application. */
  app: string;
  version: string;
  /** Whether it signs what it can't display. */
  blindSigning: boolean;
  /** "wait" leaves the device asking, until another answer is assigned. */
  answer: 'accept' | 'refuse' | 'fail' | 'disconnect' | 'wait';
  /** What the user is being asked, or nothing. */
  display: string;
}

export interface PlayedBiometry {
  types: BiometricSensor[];
  enrolled: boolean;
  answer: 'accept' | 'cancel' | 'fail';
}

export interface PlayedPermission {
  current: Permission;
  /** What the user says when asked. */
  answer: 'granted' | 'denied';
}

export interface PlayedAppStore {
  /** What the user does when they are to pay. */
  answer: 'buy' | 'cancel' | 'fail';
  /** Paid for, and not finished by the app. */
  pending: readonly PlayedPurchase[];
  /** Receipts of the finished purchases. */
  finished: readonly string[];
}

export interface PlayedPurchase {
  productId: string;
  buyer?: string;
  receipt: string;
}

declare global {
  interface Window {
    device: WindowDevice;
  }
}
