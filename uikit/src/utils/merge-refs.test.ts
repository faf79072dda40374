/*
 * Checks that one merged callback fills object and function refs and skips undefined.
 */
import { renderHook } from '@testing-library/react-native';
import { useMergeRefs } from './merge-refs';

test('every ref gets the instance, and the merged one stays the same as long as they do', async () => {
  const own = { current: null };
  const forwarded = jest.fn();
  const { result, rerender } = await renderHook(() => useMergeRefs(own, forwarded, undefined));
  const merged = result.current;
  merged('instance');
  expect(own.current).toBe('instance');
  expect(forwarded).toHaveBeenCalledWith('instance');
  // This makes a new list of the same refs; the memo compares them one by one.
  await rerender(undefined);
  expect(result.current).toBe(merged);
});
