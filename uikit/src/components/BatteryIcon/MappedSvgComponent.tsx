/*
 * Draws a battery's outline from the shape table, or nothing for a size that has no shape.
 */
import Svg, { Path } from 'react-native-svg';
import { useTheme } from '../../theme/ThemeProvider';
import { type AnimatedBatterySize, batteryShapes } from './sizes';

/** The empty battery. */
export function MappedSvgComponent({ size }: { size: AnimatedBatterySize }) {
  const { iconTertiary } = useTheme();
  const shape = batteryShapes[size];
  if (!shape) return null;
  // Both parts of the outline run clockwise, so without evenodd the window would be filled too.
  return (
    <Svg width={shape.width} height={shape.height}>
      <Path d={shape.outline} fill={iconTertiary} fillOpacity={0.64} fillRule="evenodd" />
    </Svg>
  );
}
