/*
 * Runs the step flow without a real pager: the ref gets a stub and pages are selected by hand.
 * That keeps asking for a page apart from the pager's report that it was selected.
 */
import { act, renderHook } from '@testing-library/react-native';
import { routerPort } from '../../ports/router';
import { usePagerViewSteps } from './usePagerViewSteps';

const router = { navigate: jest.fn(), goBack: jest.fn(), setOptions: jest.fn() };
const setPage = jest.fn();

routerPort.provide(() => router);

beforeEach(() => jest.clearAllMocks());

test('a flow goes on and back by one step and is left from the first one', async () => {
  const { result } = await renderHook(() => usePagerViewSteps());
  const select = (position: number) =>
    act(() => result.current.props.onPageSelected({ nativeEvent: { position } }));

  // No pager is attached yet, so this call must do nothing; the single [1] below shows it.
  result.current.next();
  result.current.props.ref.current = { setPage };
  result.current.next();
  expect(setPage.mock.calls).toEqual([[1]]);
  // Asking for a page does not move the index; only `onPageSelected` does.
  expect(result.current.pageIndex).toBe(0);

  await select(2);
  expect(result.current.pageIndex).toBe(2);
  expect(router.setOptions).toHaveBeenLastCalledWith({ gestureEnabled: false });
  result.current.next();
  result.current.onBackPress();
  // Both calls count from the selected page 2, as no selection came in between.
  expect(setPage.mock.calls).toEqual([[1], [3], [1]]);
  expect(router.goBack).not.toHaveBeenCalled();

  await select(0);
  expect(router.setOptions).toHaveBeenLastCalledWith({ gestureEnabled: true });
  result.current.onBackPress();
  expect(router.goBack).toHaveBeenCalledTimes(1);
  expect(setPage).toHaveBeenCalledTimes(3);
});
