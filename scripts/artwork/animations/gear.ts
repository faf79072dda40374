import { animation, circle, fill, group, moving, path } from './lottie';

const blue = '#45AEF5';

/** A hexagon that stands on a corner; each corner is cut off at a distance and rounded. */
function hexagon(radius: number, cut: number) {
  const corners = Array.from({ length: 6 }, (_, index) => {
    const angle = ((index * 60 - 90) * Math.PI) / 180;
    return [radius * Math.cos(angle), radius * Math.sin(angle)];
  });
  const before: Record<number, number[]> = {};
  const after: Record<number, number[]> = {};
  const points = corners.flatMap(([x, y], index) =>
    [5, 1].map((step) => {
      const [otherX, otherY] = corners[(index + step) % 6];
      const offset = [((otherX - x) * cut) / radius, ((otherY - y) * cut) / radius];
      const handles = step === 5 ? after : before;
      handles[2 * index + (step === 5 ? 0 : 1)] = offset.map((length) => -0.6 * length);
      return `${x + offset[0]} ${y + offset[1]}`;
    }),
  );
  return path(points.join(','), { closed: true, before, after });
}

/** Rests, swings back and turns on by a sixth, which brings it onto itself. */
export const gear = animation({
  name: 'gear',
  width: 160,
  height: 160,
  frames: 100,
  layers: [
    { name: 'Scale', position: [80, 80] },
    {
      name: 'Gear',
      parent: 1,
      rotation: moving({ 9.273: 0, 16: -6.055, 29.58: 62, 32.953: 59, 36.699: 60 }),
      shapes: [group([hexagon(58, 16), circle(20), fill(blue)])],
    },
    { name: 'Hole', parent: 2, shapes: [group([circle(20), fill(blue, 32)])] },
  ],
});
