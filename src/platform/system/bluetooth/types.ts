import type Transport from '@ledgerhq/hw-transport';

export type AdapterState =
  'unknown' | 'resetting' | 'unsupported' | 'unauthorized' | 'poweredOff' | 'poweredOn';

/** What Android asks the user for. */
export type BluetoothPermission = 'connect' | 'scan' | 'location';

/**
 * "denied": the system would still ask; "blocked": only its settings can change that; "unavailable": this version of
 * Android has no such permission.
 */
export type BluetoothAccess = 'granted' | 'denied' | 'blocked' | 'unavailable';

/** The adapter, and the Ledger devices that it reaches. */
export interface Bluetooth {
  /** Tells the state at once, then every change. Returns what ends the subscription. */
  watchState(listener: (state: AdapterState) => void): () => void;
  /** Android's; iOS asks by itself. */
  checkPermissions(names: readonly BluetoothPermission[]): Promise<BluetoothAccess[]>;
  requestPermissions(names: readonly BluetoothPermission[]): Promise<BluetoothAccess[]>;
  /** The system's own page for Bluetooth. */
  openSettings(): Promise<void>;
  /** Tells the ids of Ledgers nearby, again and again. Returns what ends the scan. */
  findLedgers(listener: (deviceId: string) => void): () => void;
  /** The connection says "disconnect" when the device goes. */
  openLedger(deviceId: string): Promise<Transport>;
}
