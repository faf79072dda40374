import BleTransport from '@ledgerhq/react-native-hw-transport-ble';
import { bluetooth } from '.';

jest.mock('@ledgerhq/react-native-hw-transport-ble', () => ({
  __esModule: true,
  default: { listen: jest.fn() },
}));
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

  switchOff();
  stop();
  jest.runAllTimers();
  expect(listen).toHaveBeenCalledTimes(2);
});
