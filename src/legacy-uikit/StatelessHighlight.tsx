/*
 * Gives pressable rows one interface over two kinds of touch feedback. The same props go to
 * `Ripple` where the platform has one and to `TouchableHighlight` otherwise, and `highlightColor`
 * wins over the theme colour named by `background`.
 */
import { Steezy, View } from '@verdane/uikit';
import type { ReactNode } from 'react';
import { TouchableHighlight } from 'react-native';
import { Ripple } from '@/platform/views/ripple';
import type { HighlightProps } from './Highlight';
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
  // Order matters here: `forwarded` may replace the role, `disabled` and the delay, but not
  // `style`, which is merged after it.
  const touchable = {
    accessibilityRole: 'button' as const,
    disabled: isDisabled,
    delayPressIn: withDelay ? PRESS_DELAY_MS : 0,
    ...forwarded,
    style: Steezy.useStyle([style, !Ripple && styles.overlap]),
  };
  const content = <View style={contentViewStyle}>{children}</View>;

  return Ripple ? (
    <Ripple {...touchable} color={color}>
      {content}
    </Ripple>
  ) : (
    <TouchableHighlight {...touchable} underlayColor={color} activeOpacity={1}>
      {content}
    </TouchableHighlight>
  );
}

/**
 * Pulls the touchable up by half a point and above its neighbours, so that its highlight covers
 * the seam with the row before.
 */
const styles = Steezy.create({ overlap: { zIndex: 3, marginTop: -0.5 } });
