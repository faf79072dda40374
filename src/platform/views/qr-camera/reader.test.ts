/*
 * Keeps the first read open with a promise that the test settles itself, so the second comes too
 * early and the third in time.
 */
import { renderHook } from '@testing-library/react-native';
import { useReader } from './reader';

test('a code is offered again only once the screen has dealt with the last one', async () => {
  let finish = () => {};
  const onRead = jest.fn(() => new Promise<void>((resolve) => (finish = resolve)));
  const { result } = await renderHook(() => useReader(onRead));
  const first = result.current.read('one');
  await result.current.read('two');
  expect(onRead.mock.calls).toEqual([['one']]);
  finish();
  // The reader is armed again only when this read has finished.
  await first;
  void result.current.read('three');
  expect(onRead).toHaveBeenLastCalledWith('three');
});
