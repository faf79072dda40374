import { View } from '@verdane/uikit';
import type { ReactNode } from 'react';
import { Ripple } from '@/platform/views/ripple';
import { ns } from '@/utils/appearance/scaling';
import type { HighlightProps } from './Highlight';
import { TouchableHighlight } from './primitives';
import { useTheme } from './theme/ThemeProvider';

const PRESS_DELAY_MS = 65;

interface StatelessHighlightProps
  extends Omit<HighlightProps, 'children' | 'onPressIn' | 'onPressOut' | 'useGestureComponent'> {
  withDelay?: boolean;
  children?: ReactNode;
}

/** A `Highlight` whose content isn't drawn again on a press. */
export function StatelessHighlight(props: StatelessHighlightProps) {
  const { background = 'backgroundTertiary', highlightColor, isDisabled, withDelay = true, ...rest } = props;
  const { style, contentViewStyle, children, ...forwarded } = rest;
  const { colors } = useTheme();
  const color = highlightColor ?? colors[background];
  const touchable = {
    accessibilityRole: 'button' as const,
    disabled: isDisabled,
    delayPressIn: withDelay ? PRESS_DELAY_MS : 0,
    ...forwarded,
  };

  return Ripple ? (
    <Ripple {...touchable} color={color}>
      <View style={style}>{children}</View>
    </Ripple>
  ) : (
    <TouchableHighlight
      {...touchable}
      underlayColor={color}
      activeOpacity={1}
      style={[style, { zIndex: 3, marginTop: -ns(0.5) }]}
    >
      <View style={contentViewStyle}>{children}</View>
    </TouchableHighlight>
  );
}
