import BleTransport from '@ledgerhq/react-native-hw-transport-ble';
// biome-ignore lint/correctness/useReactNativePlatformComponents: only called on Android
import { Linking, type Permission, PermissionsAndroid, Platform } from 'react-native';
import { BleManager, State } from 'react-native-ble-plx';
import type { AdapterState, Bluetooth, BluetoothAccess, BluetoothPermission } from './types';

const states: Record<State, AdapterState> = {
  [State.Unknown]: 'unknown',
  [State.Resetting]: 'resetting',
  [State.Unsupported]: 'unsupported',
  [State.Unauthorized]: 'unauthorized',
  [State.PoweredOff]: 'poweredOff',
  [State.PoweredOn]: 'poweredOn',
};

const permissions: Record<BluetoothPermission, Permission> = {
  connect: PermissionsAndroid.PERMISSIONS.BLUETOOTH_CONNECT,
  scan: PermissionsAndroid.PERMISSIONS.BLUETOOTH_SCAN,
  location: PermissionsAndroid.PERMISSIONS.ACCESS_FINE_LOCATION,
};

const answers: Record<string, BluetoothAccess> = {
  [PermissionsAndroid.RESULTS.GRANTED]: 'granted',
  [PermissionsAndroid.RESULTS.DENIED]: 'denied',
  [PermissionsAndroid.RESULTS.NEVER_ASK_AGAIN]: 'blocked',
};

/** Android 12 brought the two Bluetooth permissions; asked for on an older one, they come back as blocked. */
const ANDROID_12 = 31;
const isAvailable = (name: BluetoothPermission) =>
  name === 'location' || Number(Platform.Version) >= ANDROID_12;

/** iOS itself waits for a device for ever, also when nobody wants it any more. */
const CONNECT_TIMEOUT_MS = 10_000;
const SCAN_RETRY_MS = 3000;

export const bluetooth: Bluetooth = {
  // Not the Ledger package's own `observeState`, which never unsubscribes.
  watchState(listener) {
    const subscription = new BleManager().onStateChange((state) => listener(states[state]), true);
    return () => subscription.remove();
  },
  checkPermissions: (names) =>
    Promise.all(
      names.map(async (name) => {
        if (!isAvailable(name)) return 'unavailable';
        return (await PermissionsAndroid.check(permissions[name])) ? 'granted' : 'denied';
      }),
    ),
  async requestPermissions(names) {
    const asked = names.filter(isAvailable).map((name) => permissions[name]);
    // Android 12 ignores the question for the precise location alone.
    if (names.includes('location')) asked.push(PermissionsAndroid.PERMISSIONS.ACCESS_COARSE_LOCATION);
    const results = await PermissionsAndroid.requestMultiple(asked);
    return names.map((name) =>
      isAvailable(name) ? (answers[results[permissions[name]]] ?? 'denied') : 'unavailable',
    );
  },
  async openSettings() {
    if (Platform.OS === 'ios') await Linking.openURL('App-Prefs:Bluetooth');
    else await Linking.sendIntent('android.settings.BLUETOOTH_SETTINGS');
  },
  findLedgers(listener) {
    let retryTimer: ReturnType<typeof setTimeout>;
    let scan: ReturnType<typeof BleTransport.listen>;
    function start() {
      scan = BleTransport.listen({
        next: ({ type, descriptor }) => type === 'add' && listener(descriptor.id),
        // The scan has ended, as when Bluetooth is switched off.
        error() {
          retryTimer = setTimeout(start, SCAN_RETRY_MS);
        },
        complete() {},
      });
    }
    start();
    return () => {
      clearTimeout(retryTimer);
      scan.unsubscribe();
    };
  },
  openLedger: (deviceId) => BleTransport.open(deviceId, CONNECT_TIMEOUT_MS),
};
