/*
 * Checks with fake timers that a hold begun twice needs a single end before work queued behind it
 * runs, and that the work then runs once.
 */
import { interactions } from '@/platform/system/interactions';
import { createInteractionHold } from './createInteractionHold';

test('work that waits for the sheet to close starts although the sheet was closed twice', () => {
  jest.useFakeTimers();
  const work = jest.fn();
  const hold = createInteractionHold();
  hold.begin();
  hold.begin();
  interactions.runAfter(work);
  jest.runAllTimers();
  expect(work).not.toHaveBeenCalled();

  hold.end();
  jest.runAllTimers();
  expect(work).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});
