/*
 * Gives any content a pressed colour by choosing between two touchables while keeping one set of
 * props. The shared props and the content are built first, then either the ripple or the underlay
 * version is returned. Both report to the same pair of handlers, which keep the pressed state for
 * content given as a function and then call the caller's handlers.
 */
import { Steezy, type StyleProp, View } from '@verdane/uikit';
import { type ReactNode, type Ref, useState } from 'react';
import { type AccessibilityProps, type View as PlatformView, TouchableHighlight } from 'react-native';
import { gestureTouchables } from '@/platform/views/gesture-touchables';
import { Ripple } from '@/platform/views/ripple';
import { useTheme } from './theme/ThemeProvider';
import type { LegacyColor } from './theme/themes';

/** Long enough for the start of a scroll not to light anything up. */
const PRESS_DELAY_MS = 85;

/**
 * Other accessibility props are passed on to the touchable.
 */
export interface HighlightProps extends AccessibilityProps {
  onPress?: () => void;
  onPressIn?: () => void;
  onPressOut?: () => void;
  isDisabled?: boolean;
  /** The colour while pressed. */
  background?: LegacyColor;
  /** Wins over `background`. */
  highlightColor?: string;
  style?: StyleProp;
  contentViewStyle?: StyleProp;
  useGestureComponent?: boolean;
  /**
   * Pass a function if the content itself has to change while pressed.
   */
  children?: ReactNode | ((isPressed: boolean) => ReactNode);
  ref?: Ref<PlatformView>;
}

/** A pressable surface: a ripple on Android, an underlay elsewhere. */
export function Highlight({
  onPressIn,
  onPressOut,
  isDisabled,
  background = 'backgroundTertiary',
  highlightColor,
  style,
  contentViewStyle,
  useGestureComponent,
  children,
  ...props
}: HighlightProps) {
  const { colors } = useTheme();
  const [isPressed, setPressed] = useState(false);

  const color = highlightColor ?? colors[background];
  // The wrapping View gives the touchable a single child, which TouchableHighlight requires,
  // whatever the caller passes.
  const content = (
    <View style={contentViewStyle}>{typeof children === 'function' ? children(isPressed) : children}</View>
  );
  // The role is set just when there is something to press, and a role given by the caller replaces
  // it because the spread comes later. The style hook sits here, ahead of the branch, so it runs
  // on each render. The overlap follows the caller's style, so a marginTop or zIndex passed in
  // gives way to it where there is no ripple.
  const touchable = {
    accessibilityRole: props.onPress && ('button' as const),
    disabled: isDisabled,
    ...props,
    style: Steezy.useStyle([style, !Ripple && styles.overlap]),
  };

  const handlePressIn = () => {
    setPressed(true);
    onPressIn?.();
  };
  const handlePressOut = () => {
    setPressed(false);
    onPressOut?.();
  };

  if (Ripple) {
    return (
      <Ripple
        {...touchable}
        color={color}
        delayPressIn={PRESS_DELAY_MS}
        gestureHandler={useGestureComponent}
        onPressIn={handlePressIn}
        onPressOut={handlePressOut}
      >
        {content}
      </Ripple>
    );
  }

  // The gesture version gets no press delay below, while the plain one waits 85 ms.
  const Touchable = useGestureComponent ? gestureTouchables.TouchableHighlight : TouchableHighlight;
  // The handlers hang on the underlay's events rather than on the touch, so isPressed matches what
  // is visible and onPressIn comes when the colour appears. An activeOpacity of 1 keeps the
  // content from turning translucent over the underlay.
  return (
    <Touchable
      {...touchable}
      underlayColor={color}
      activeOpacity={1}
      delayPressIn={useGestureComponent ? 0 : PRESS_DELAY_MS}
      onShowUnderlay={handlePressIn}
      onHideUnderlay={handlePressOut}
    >
      {content}
    </Touchable>
  );
}

const styles = Steezy.create({
  // The underlay covers the separator above.
  overlap: { zIndex: 3, marginTop: -0.5 },
});
