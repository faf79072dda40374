/*
 * Describes a 90-frame animation in which two mirrored halves slide to the centre and fade in, the
 * right one ten frames later and only to 55 percent.
 */
import { animation, fill, group, moving, path, stroke } from './lottie';

const blue = '#45AEF5';
/**
 * Curve handles for moving, out (0.2, 0) and in (0.2, 1): half the way is covered after about 28
 * percent of the time.
 */
const settle = [0.2, 0, 0.2, 1];

/** The two halves of the V come together. */
export const logo = animation({
  name: 'logo',
  width: 160,
  height: 160,
  frames: 90,
  layers: [
    {
      name: 'Left half',
      position: moving({ 0: [52, 56], 28: [80, 80] }, settle),
      opacity: moving({ 0: 0, 14: 100 }),
      shapes: [group([path('-58 -48, -24 -48, 0 8, 0 56', { closed: true }), fill(blue), stroke(blue, 5)])],
    },
    {
      name: 'Right half',
      position: moving({ 10: [108, 56], 38: [80, 80] }, settle),
      opacity: moving({ 10: 0, 24: 55 }),
      shapes: [group([path('58 -48, 24 -48, 0 8, 0 56', { closed: true }), fill(blue), stroke(blue, 5)])],
    },
  ],
});
