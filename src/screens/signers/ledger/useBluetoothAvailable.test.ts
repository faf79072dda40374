/*
 * Tests the hook on its Android path, with an adapter that reports 'poweredOn' as soon as it is
 * watched. Fake timers run the delay before the permission check, and each test puts its own
 * permission functions on the mocked bluetooth object.
 */
import { act, renderHook } from '@testing-library/react-native';
import { appState } from '@/platform/system/app-state';
import { bluetooth } from '@/platform/system/bluetooth';
import type { BluetoothAccess } from '@/platform/system/bluetooth/types';
import { useBluetoothAvailable } from './useBluetoothAvailable';

jest.mock('@/platform/system/bluetooth', () => ({ bluetooth: { watchState: jest.fn() } }));
jest.mock('@/utils/appearance/scaling', () => ({ isIOS: false }));

beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(bluetooth.watchState).mockImplementation((listener) => {
    listener('poweredOn');
    return () => {};
  });
});

test('a sheet that was closed at once asks for no permission', async () => {
  const checkPermissions = jest.fn(async () => ['granted'] as const);
  Object.assign(bluetooth, { checkPermissions });

  const closed = await renderHook(useBluetoothAvailable);
  // Unmounts within the delay; running the timers afterwards shows that no check was left behind.
  await closed.unmount();
  await act(() => jest.runAllTimersAsync());
  expect(checkPermissions).not.toHaveBeenCalled();

  // The counterpart: a hook that stays mounted does get its answer from the same mock.
  const open = await renderHook(useBluetoothAvailable);
  await act(() => jest.runAllTimersAsync());
  expect(open.result.current).toBe(true);
});

test('whoever allows it in the settings comes back to a search, and is not asked again', async () => {
  // An object, so the mocks see a changed answer later on.
  const answer = { access: 'blocked' as BluetoothAccess };
  const requestPermissions = jest.fn(async () => [answer.access]);
  Object.assign(bluetooth, { checkPermissions: async () => [answer.access], requestPermissions });
  const follow = jest.spyOn(appState, 'subscribe');
  const open = await renderHook(useBluetoothAvailable);
  await act(() => jest.runAllTimersAsync());
  // Calls the listener the hook subscribed last, as if the app came to the front.
  const returnToApp = () => act(async () => follow.mock.lastCall?.[0]('active'));

  await returnToApp();
  expect(open.result.current).toBe(false);
  answer.access = 'granted';
  await returnToApp();
  expect(open.result.current).toBe(true);
  // The one request stems from the first check after mounting; the two returns only looked.
  expect(requestPermissions).toHaveBeenCalledTimes(1);
});
