/*
 * Holds the shape and paint of a gem for each accent but the default, and splits a gem into shaded
 * triangles. `gem` unpacks the compact entries of the table into points; `cutFacets` works from
 * the outline and center alone, and leaves color and sheen to its caller.
 */
import type { AccentKey } from '../theme/accents';

type Point = readonly [x: number, y: number];

export interface Gem {
  /** Clockwise, on a canvas of 100 by 100. */
  outline: Point[];
  /** Where the inner facets meet. */
  center: Point;
  color: string;
  /** A diagonal gradient over the facets: two colours, each with its opacity. */
  sheen?: [from: string, opacity: number, to: string, opacity: number];
}

/**
 * `points` holds `x,y` pairs with exactly one space between them. The center is always at 50
 * across, so only its height is given.
 */
function gem(color: string, centerY: number, points: string, sheen?: Gem['sheen']): Gem {
  const outline = points.split(' ').map((point): Point => {
    const [x, y] = point.split(',').map(Number);
    return [x, y];
  });
  return { outline, center: [50, centerY], color, sheen };
}

const VIOLET = '#926BFE';
const BRILLIANT = '32,20 50,20 68,20 88,42 69,64 50,86 31,64 12,42';

export const gems: Record<Exclude<AccentKey, AccentKey.default>, Gem> = {
  sky: gem('#6BBEFE', 60, '50,8 64,39 78,70 50,92 22,70 36,39'),
  arctic: gem('#6B9CFE', 50, '50,8 82,50 50,92 18,50'),
  azure: gem('#707EFF', 53, '50,12 89,40 74,86 26,86 11,40'),
  iris: gem(VIOLET, 50, '28,16 72,16 84,28 84,72 72,84 28,84 16,72 16,28'),
  flamingo: gem('#FA6BB8', 50, '50,28 60,18 74,17 85,26 88,41 78,60 50,86 22,60 12,41 15,26 26,17 40,18'),
  coral: gem('#FA6468', 59, '50,13 70,47.5 90,82 50,82 10,82 30,47.5'),
  marine: gem('#A98BFC', 42, '50,9 66,13 77,25 79,41 72,58 50,92 28,58 21,41 23,25 34,13', [
    '#3DFFD0',
    0.48,
    '#3DFFD0',
    0.1,
  ]),
  ocean: gem('#6B7AFE', 38, '50,8 80,32 65,62 50,92 35,62 20,32', ['#FF3DF0', 0.52, '#3DFF8A', 0]),
  fluid: gem(VIOLET, 44, BRILLIANT, ['#3DFF8A', 0.4, '#FF9A3D', 0.1]),
  galaxy: gem(VIOLET, 50, '50,10 78,22 90,50 78,78 50,90 22,78 10,50 22,22', [
    '#FF3D77',
    0.28,
    '#3DF0FF',
    0.1,
  ]),
  cosmos: gem(VIOLET, 44, BRILLIANT, ['#3DF0FF', 0.52, '#4B3DFF', 0]),
  andromeda: gem(VIOLET, 50, '50,8 76,29 76,71 50,92 24,71 24,29', ['#FFE53D', 0.4, '#FF5A3D', 0.1]),
};

/** Cuts a gem into triangles. `light` runs from -1, turned away from the top left, to 1. */
export function cutFacets({ outline, center }: Gem): { points: string; light: number }[] {
  const [cx, cy] = center;
  const after = (ring: Point[], index: number) => ring[(index + 1) % ring.length];
  // An inner ring: the middle of each edge, drawn in to 56% of its distance from the center. In
  // `arctic`, the edge from 50,8 to 82,50 has its middle at 66,29, which becomes 58.96,38.24.
  const table = outline.map(([x, y], index): Point => {
    const [nextX, nextY] = after(outline, index);
    return [cx + ((x + nextX) / 2 - cx) * 0.56, cy + ((y + nextY) / 2 - cy) * 0.56];
  });

  const facet = (corners: Point[], slope: number, lift: number) => {
    const [dx, dy] = corners.reduce(([sumX, sumY], [x, y]) => [sumX + x - cx, sumY + y - cy], [0, 0]);
    // The summed offsets point from the center towards the facet, and must not be zero, or this
    // gives NaN. For the first outer facet of `arctic`, 40.96 and -53.76 give about 0.39, and so a
    // light of 0.75 * 0.39 - 0.25, about 0.04.
    const towardsLight = (-0.5 * dx - 0.87 * dy) / Math.hypot(dx, dy);
    return { points: corners.join(' '), light: towardsLight * slope + lift };
  };

  // Three facets per corner: on the edge, between two points of the inner ring, and at the center,
  // where the negative slope reverses the shading.
  return outline.flatMap((corner, index) => [
    facet([corner, after(outline, index), table[index]], 0.75, -0.25),
    facet([table[index], after(outline, index), after(table, index)], 0.6, 0.4),
    facet([center, table[index], after(table, index)], -0.3, 0.25),
  ]);
}
