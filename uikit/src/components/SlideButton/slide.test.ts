/*
 * Checks when a slide counts and where the knob is drawn.
 */
import { isSlideComplete, placeKnob } from './slide';

// The numbers rely on a knob of 92: a track of 350 leaves a way of 258, which must be exceeded.
test.each([
  ['ends beyond the way', 259, 350, true],
  ['ends exactly at its end', 258, 350, false],
  ['ends in the middle', 120, 350, false],
  ['goes to the left', -300, 350, false],
  ['happens before the track is measured', 40, 0, false],
  ['has no way to go', 40, 92, false],
])('a slide that %s', (_, translation, trackWidth, isComplete) => {
  expect(isSlideComplete(translation, trackWidth)).toBe(isComplete);
});

test('the knob stays on its track', () => {
  expect([-50, 0, 120, 400].map((translation) => placeKnob(translation, 350))).toEqual([0, 0, 120, 258]);
});
