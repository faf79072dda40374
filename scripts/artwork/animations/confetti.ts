/*
 * Pieces fly in from both sides, reach a peak and fall out below the picture. All their chances
 * come from one seeded generator, so the order and number of its calls decide the drawing: one
 * more throw in a piece changes those of every later piece.
 */
import { animation, circle, fill, group, moving, rectangle } from './lottie';

const colors = ['#45AEF5', '#39CC83', '#F5A73B', '#FF4766', '#8978FA'];
const pieces = 44;
const width = 540;
const height = 960;

/** The same numbers at every run, so that the file changes only when the drawing does. */
function createDice(seed: number) {
  let state = seed;
  return (from: number, to: number) => {
    // The product stays far below 2^53, so the arithmetic is exact. Seed 20 gives 965420 first; a
    // seed of 0 would stay 0 for good.
    state = (state * 48271) % 2147483647;
    return Math.round(from + (state / 2147483647) * (to - from));
  };
}

const dice = createDice(20);

function throwPiece(index: number) {
  const isLeft = index % 2 === 0;
  const side = isLeft ? 1 : -1;
  const start = dice(0, 14);
  // The peak comes at frame 54 at the latest and the end at 130 at the earliest, so the three key
  // frames keep their order.
  const top = start + dice(26, 40);
  const end = dice(130, 170);
  const edge = isLeft ? -20 : width + 20;
  const reach = side * dice(60, width - 60);
  const peak = dice(60, 460);
  const shape = index % 4 === 3 ? circle(dice(5, 8)) : rectangle(dice(10, 16), dice(14, 24), 2);
  return group([shape, fill(colors[index % colors.length])], {
    position: moving(
      {
        [start]: [edge, height * 0.72],
        [top]: [edge + reach, peak],
        [end]: [edge + reach + dice(-70, 70), height + 40],
      },
      [0.3, 0.3, 0.6, 1],
    ),
    rotation: moving({ [start]: 0, [end]: dice(-900, 900) }, [0.3, 0.3, 0.7, 0.7]),
  });
}

/** Two volleys from the sides, as tall as a phone's screen. */
export const confetti = animation({
  name: 'confetti',
  width,
  height,
  frames: 170,
  layers: [{ name: 'Pieces', shapes: Array.from({ length: pieces }, (_, index) => throwPiece(index)) }],
});
