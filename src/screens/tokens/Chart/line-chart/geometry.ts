export interface Point {
  x: number;
  y: number;
}

export interface Size {
  width: number;
  height: number;
}

/** Keeps the line clear of labels that reach into the frame. */
const EDGE = 10;

/** The share of the way from `from` to `to`; the middle when they are equal. */
const getShare = (value: number, from: number, to: number) =>
  from === to ? 0.5 : (value - from) / (to - from);

/** Fits points, ordered by x, into a frame whose y runs downwards. */
export function placePoints(points: readonly Point[], { width, height }: Size): Point[] {
  const values = points.map(({ y }) => y);
  const [lowest, highest] = [Math.min(...values), Math.max(...values)];
  return points.map(({ x, y }) => ({
    x: getShare(x, points[0].x, points[points.length - 1].x) * width,
    y: EDGE + getShare(y, highest, lowest) * (height - 2 * EDGE),
  }));
}

/** The x value that is drawn at a share of the width. */
export const getValueAt = (points: readonly Point[], share: number) =>
  points[0].x + (points[points.length - 1].x - points[0].x) * share;

/** An SVG path. A stepped line holds each value until the next point. */
export function drawLine(places: readonly Point[], isStepped: boolean) {
  const commands = places.map((place, index) => {
    const [x, y] = [place.x.toFixed(1), place.y.toFixed(1)];
    if (index === 0) return `M${x} ${y}`;
    return isStepped ? `H${x}V${y}` : `L${x} ${y}`;
  });
  return commands.join('');
}

export function findNearestIndex(places: readonly Point[], x: number) {
  'worklet';
  let nearest = 0;
  for (let index = 1; index < places.length; index++) {
    if (Math.abs(places[index].x - x) < Math.abs(places[nearest].x - x)) nearest = index;
  }
  return nearest;
}
