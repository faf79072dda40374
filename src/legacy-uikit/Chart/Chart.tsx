import { useMemo } from 'react';
import Svg, { Circle, G, Path } from 'react-native-svg';
import { ns } from '@/utils/appearance/scaling';
import { useTheme } from '../theme/ThemeProvider';

const DOT_RADIUS = ns(4);

interface Point {
  x: number;
  y: number;
}

/** Where a value lies between the smallest and the largest, from 0 to 1; `whenEqual` if they are the same. */
function createScale(values: number[], whenEqual: number) {
  const [min, max] = [Math.min(...values), Math.max(...values)];
  return (value: number) => (max > min ? (value - min) / (max - min) : whenEqual);
}

/** Spreads the points over the box, leaving room for the dot. */
export function plotLine(points: Point[], width: number, height: number) {
  const scaleX = createScale(
    points.map(({ x }) => x),
    1,
  );
  const scaleY = createScale(
    points.map(({ y }) => -y),
    0.5,
  );
  const plotted = points.map(({ x, y }) => ({
    x: (width - DOT_RADIUS) * scaleX(x),
    y: DOT_RADIUS + (height - 2 * DOT_RADIUS) * scaleY(-y),
  }));
  const path = plotted.map(({ x, y }, index) => `${index === 0 ? 'M' : 'L'} ${x},${y}`).join(' ');
  return { path, last: plotted.at(-1) };
}

/** A small line that ends in a dot. */
export function Chart({ points, width, height }: { points: Point[]; width: number; height: number }) {
  const { accentPrimary } = useTheme().colors;
  const { path, last } = useMemo(() => plotLine(points, width, height), [points, width, height]);
  return (
    <Svg width={width} height={height} viewBox={`0 0 ${width} ${height}`}>
      <G>
        {last && <Circle cx={last.x} cy={last.y} r={DOT_RADIUS} fill={accentPrimary} />}
        <Path
          d={path}
          fill="none"
          stroke={accentPrimary}
          strokeWidth={ns(2)}
          strokeLinecap="round"
          vectorEffect="non-scaling-stroke"
        />
      </G>
    </Svg>
  );
}
