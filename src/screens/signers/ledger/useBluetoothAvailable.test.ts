import { act, renderHook } from '@testing-library/react-native';
import { bluetooth } from '@/platform/system/bluetooth';
import { useBluetoothAvailable } from './useBluetoothAvailable';

jest.mock('@/platform/system/bluetooth', () => ({ bluetooth: { watchState: jest.fn() } }));
jest.mock('@/utils/appearance/scaling', () => ({ isIOS: false }));

beforeEach(() => jest.useFakeTimers());

test('a sheet that was closed at once asks for no permission', async () => {
  const checkPermissions = jest.fn(async () => ['granted'] as const);
  Object.assign(bluetooth, { checkPermissions });
  jest.mocked(bluetooth.watchState).mockImplementation((listener) => {
    listener('poweredOn');
    return () => {};
  });

  const closed = await renderHook(useBluetoothAvailable);
  await closed.unmount();
  await act(() => jest.runAllTimersAsync());
  expect(checkPermissions).not.toHaveBeenCalled();

  const open = await renderHook(useBluetoothAvailable);
  await act(() => jest.runAllTimersAsync());
  expect(open.result.current).toBe(true);
});
