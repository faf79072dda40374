/*
 * Tests the handler that offers scanned codes to a caller: one acceptance closes the scanner once,
 * anything else leads to a pause, and a closed scanner navigates nowhere.
 */
import { renderHook } from '@testing-library/react-native';
import { useScanHandler } from './useScanHandler';

const mockGoBack = jest.fn();
jest.mock('@/navigation/useNavigation', () => ({ useNavigation: () => ({ goBack: mockGoBack }) }));
// Focus is tied to mounting here: rendering the hook shows the scanner, and unmounting it runs the
// cleanup that marks it as gone.
jest.mock('@verdane/uikit', () => ({
  useFocusEffect: (effect: () => void) => jest.requireActual('react').useEffect(effect, [effect]),
}));

beforeEach(() => {
  mockGoBack.mockClear();
  jest.useFakeTimers();
});
afterEach(() => jest.useRealTimers());

test('an accepted code that stays in view is taken once', async () => {
  const onScan = jest.fn(() => true);
  const { result } = await renderHook(() => useScanHandler(onScan));
  await result.current('code');
  // By now the first reading has marked the scanner as closed, so this one skips `onScan` and
  // merely waits out its 400 ms.
  void result.current('code');
  await jest.advanceTimersByTimeAsync(400);
  expect(onScan).toHaveBeenCalledTimes(1);
  expect(mockGoBack).toHaveBeenCalledTimes(1);
});

test.each([
  ['a refused code', 'code', () => false],
  ['an empty code', '', () => true],
  ['a failing caller', 'code', () => Promise.reject(new Error('Failed'))],
])('%s re-arms the camera after a pause', async (_, code, onScan) => {
  const { result } = await renderHook(() => useScanHandler(onScan));
  const rearm = jest.fn();
  void result.current(code).then(rearm);
  // The promise must be pending at 399 ms and settled at 400.
  await jest.advanceTimersByTimeAsync(399);
  expect(rearm).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  expect(rearm).toHaveBeenCalled();
  expect(mockGoBack).not.toHaveBeenCalled();
});

test('an answer that comes after the scanner was closed leaves the screen beneath open', async () => {
  let accept = () => {};
  const answer = new Promise<boolean>((resolve) => {
    accept = () => resolve(true);
  });
  const { result, unmount } = await renderHook(() => useScanHandler(() => answer));
  const reading = result.current('code');
  // Unmounting comes before the answer, so the acceptance finds the scanner no longer shown.
  await unmount();
  accept();
  await reading;
  expect(mockGoBack).not.toHaveBeenCalled();
});
