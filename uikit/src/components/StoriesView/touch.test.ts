/*
 * Checks which answer each kind of touch gets in a set of three stories.
 */
import { answerTouch } from './touch';

const left = { isOnLeftHalf: true, duration: 100 };
const right = { isOnLeftHalf: false, duration: 100 };

// 300 still turns the page and 301 doesn't; the hold is decided before the side or the story's
// position matters.
test.each([
  ['on the right', right, 0, 'next'],
  ['on the right of the last story', right, 2, 'end'],
  ['on the left', left, 1, 'previous'],
  ['on the left of the first story', left, 0, 'restart'],
  ['that lasts just long enough for a tap', { ...right, duration: 300 }, 0, 'next'],
  ['that holds the story', { ...right, duration: 301 }, 0, 'resume'],
  ['that holds the last story', { ...right, duration: 301 }, 2, 'resume'],
])('a touch %s', (_, touch, index, answer) => {
  expect(answerTouch({ ...touch, index, lastIndex: 2 })).toBe(answer);
});
