/*
 * Wraps platform and animated components so that they take the kit's styles, and adds small layout
 * pieces: a touchable with its own default dimming and two kinds of empty space.
 */
import { TouchableOpacity as KitTouchableOpacity, Steezy } from '@verdane/uikit';
import { type ComponentProps, memo } from 'react';
import {
  Image as PlatformImage,
  TouchableHighlight as PlatformTouchableHighlight,
  View,
  type ViewProps,
} from 'react-native';
import Animated from 'react-native-reanimated';
import { ns } from '@/utils/appearance/scaling';

export const AnimatedView = Steezy.withStyle(Animated.View);
export const Image = Steezy.withStyle(PlatformImage);
export const TouchableHighlight = Steezy.withStyle(PlatformTouchableHighlight);

/** Dims further than the current kit's. */
export function TouchableOpacity(props: ComponentProps<typeof KitTouchableOpacity>) {
  // The default stands before the spread, so an `activeOpacity` from the caller wins.
  return <KitTouchableOpacity activeOpacity={0.2} {...props} />;
}

export type SpacerSizes = 2 | 4 | 8 | 12 | 14 | 16 | 20 | 24 | 32 | 40;

interface SpacerProps extends ViewProps {
  x?: SpacerSizes;
  y?: SpacerSizes;
}

export const Spacer = memo(function Spacer({ x, y, style, ...props }: SpacerProps) {
  // The gap is a margin on an empty view; `style` comes last and can override either side.
  return <View {...props} style={[{ marginLeft: ns(x), marginBottom: ns(y) }, style]} />;
});

/** The gap between the groups of a developers' page. */
export function DevSeparator() {
  return <View style={{ height: 16 }} />;
}
