/*
 * Checks when a sheet's callback runs relative to its unmount and to the promise it was given, and
 * which sheets an abort closes. Each test mounts the hook alone, and `goBack` is a mock, so
 * closing is seen as a call and the sheet stays mounted.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useDismissal } from './useDismissal';

const mockClose = jest.fn();
jest.mock('@/navigation/useNavigation', () => ({ useNavigation: () => ({ goBack: mockClose }) }));

test('a sheet without a task reports its dismissal when it has gone', async () => {
  const onDismiss = jest.fn();
  const { rerender, unmount } = await renderHook(() => useDismissal(() => onDismiss()));
  await rerender(undefined);
  expect(onDismiss).not.toHaveBeenCalled();
  await unmount();
  expect(onDismiss).toHaveBeenCalledTimes(1);
});

test.each(['resolve', 'reject'] as const)(
  'a sheet closed while it sends waits for the task to %s',
  async (end) => {
    const onDismiss = jest.fn();
    // The promise's executor runs at once, so these empty functions are replaced before the
    // unmount.
    let settlers = { resolve() {}, reject() {} };
    const { result, unmount } = await renderHook(() => useDismissal(onDismiss));
    void result.current(new Promise<void>((resolve, reject) => (settlers = { resolve, reject })));
    await unmount();
    expect(onDismiss).not.toHaveBeenCalled();
    await act(async () => settlers[end]());
    expect(onDismiss).toHaveBeenCalledTimes(1);
  },
);

test('a sheet whose request is called off closes, unless the user has confirmed it', async () => {
  const request = new AbortController();
  // Of two sheets on one signal only this one has no task, so a single `goBack` shows that the
  // other stayed.
  await renderHook(() => useDismissal(undefined, request.signal));
  const { result } = await renderHook(() => useDismissal(undefined, request.signal));
  void result.current(new Promise(() => {}));
  expect(mockClose).not.toHaveBeenCalled();
  await act(async () => request.abort());
  expect(mockClose).toHaveBeenCalledTimes(1);

  // An aborted signal fires no second event, so this call must come from the check on mount.
  await renderHook(() => useDismissal(undefined, request.signal));
  expect(mockClose).toHaveBeenCalledTimes(2);
});

test('a failure that nobody asked to hear of is no uncaught error', async () => {
  const { result, unmount } = await renderHook(() => useDismissal());
  result.current(Promise.reject(new Error())).catch(() => {});
  const uncaught = jest.fn();
  process.on('unhandledRejection', uncaught);
  await unmount();
  // Node reports an unhandled rejection after the microtasks have run, so the listener stays for
  // one more turn.
  await new Promise((resolve) => setImmediate(resolve));
  process.off('unhandledRejection', uncaught);
  expect(uncaught).not.toHaveBeenCalled();
});
