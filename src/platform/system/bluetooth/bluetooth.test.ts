/*
 * Runs the phone's Bluetooth object against a mocked Ledger transport and mocked Android
 * permissions. One test ends a scan with an error and follows its restart; the other compares the
 * permission answers on either side of API level 31.
 */
import BleTransport from '@ledgerhq/react-native-hw-transport-ble';
// biome-ignore lint/correctness/useReactNativePlatformComponents: played here
import { PermissionsAndroid, Platform } from 'react-native';
import { bluetooth } from '.';

jest.mock('@ledgerhq/react-native-hw-transport-ble', () => ({
  __esModule: true,
  default: { listen: jest.fn() },
}));
// The module under test reads `State` while it loads, to build its table of states, so even an
// empty object has to be there.
jest.mock('react-native-ble-plx', () => ({ BleManager: jest.fn(), State: {} }));

test('a scan that has ended by itself is started again, until nobody listens', () => {
  jest.useFakeTimers();
  const listen: jest.Mock = jest.mocked(BleTransport.listen).mockReturnValue({ unsubscribe() {} });
  const switchOff = () => listen.mock.lastCall?.[0].error(new Error('BluetoothLE is powered off'));
  const found = jest.fn();
  const stop = bluetooth.findLedgers(found);
  switchOff();
  jest.runAllTimers();
  listen.mock.lastCall?.[0].next({ type: 'add', descriptor: { id: 'ledger' } });
  expect(found).toHaveBeenCalledWith('ledger');

  // This second failure leaves a retry waiting. `stop` clears it, so running the timers starts
  // nothing and the count stays at two: the first scan and one restart.
  switchOff();
  stop();
  jest.runAllTimers();
  expect(listen).toHaveBeenCalledTimes(2);
});

test.each([
  [30, ['unavailable', 'unavailable', 'granted']],
  [31, ['granted', 'granted', 'granted']],
])('only Android 12 knows the Bluetooth permissions (API level %i)', async (version, expected) => {
  jest.spyOn(Platform, 'Version', 'get').mockReturnValue(version);
  const request: jest.SpyInstance = jest.spyOn(PermissionsAndroid, 'requestMultiple');
  request.mockImplementation(async (names: string[]) =>
    Object.fromEntries(names.map((name) => [name, 'granted'])),
  );
  expect(await bluetooth.requestPermissions(['connect', 'scan', 'location'])).toEqual(expected);
  const asked: string[] = request.mock.lastCall[0];
  expect(asked.some((name) => name.includes('BLUETOOTH'))).toBe(version >= 31);
});
