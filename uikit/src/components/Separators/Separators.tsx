/*
 * Draws the lines between action cells as one SVG, taking the geometry from the drawing function
 * and the colours from the theme.
 */
import { memo, useId } from 'react';
import { useWindowDimensions, View } from 'react-native';
import Svg, { Rect } from 'react-native-svg';
import { useTheme } from '../../theme/ThemeProvider';
import { drawLines } from './drawLines';
import { Gradients, scopeId } from './gradients';

/** Lies over the grid of `ActionButtons` and parts its cells. */
export const Separators = memo(function Separators({ numOfActions }: { numOfActions: number }) {
  const width = useWindowDimensions().width - 32;
  const { separatorActionButtons } = useTheme();
  // Keeps the gradient names of several mounted grids apart.
  const scope = useId();
  // Comes after the hooks, which must run in the same order on every render.
  if (numOfActions === 1) return null;

  const { height, segments } = drawLines(numOfActions, width);
  // A height of 56 means a single row of cells; two rows give 112 and the wider indent.
  const indent = height === 56 ? 12 : 24;
  return (
    <View aria-hidden style={{ position: 'absolute', left: 0, right: 0, top: indent, bottom: indent }}>
      <Svg width={width} height={height}>
        <Gradients scope={scope} />
        {segments.map(({ gradient, ...frame }) => (
          <Rect
            key={`${frame.x}-${frame.y}`}
            {...frame}
            fill={gradient ? `url(#${scopeId(scope, gradient)})` : separatorActionButtons}
          />
        ))}
      </Svg>
    </View>
  );
});
