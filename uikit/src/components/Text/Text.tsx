import { type ComponentPropsWithRef, memo, type ReactNode, useMemo } from 'react';
import { Text as PlatformText, type StyleProp, type TextStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { nfs } from '@/utils/appearance/scaling';
import { dropDirectionControls } from '@/utils/texts/text';
import { Steezy } from '../../steezy/steezy';
import type { AnimatedStyle } from '../../steezy/types';
import { useTheme } from '../../theme/ThemeProvider';
import type { ThemeColor } from '../../theme/themes';
import { type FontWeight, FontWeights, type TextType, TextTypes } from './typography';

export interface TextProps extends Omit<ComponentPropsWithRef<typeof PlatformText>, 'style'> {
  type?: TextType;
  color?: ThemeColor;
  fontWeight?: FontWeight;
  /** In design points, like `lineHeight`. */
  fontSize?: number;
  lineHeight?: number;
  textAlign?: TextStyle['textAlign'];
  /** Lets animated styles drive the text. */
  animated?: boolean;
  style?: StyleProp<TextStyle | AnimatedStyle>;
}

/** Here, since any text may be a stranger's. Only what is drawn changes, not what is copied, stored or signed. */
function clean(children: ReactNode): ReactNode {
  if (typeof children === 'string') return dropDirectionControls(children);
  return Array.isArray(children) ? children.map(clean) : children;
}

export const Text = memo(function Text({
  type = 'body1',
  color = 'textPrimary',
  fontWeight,
  fontSize,
  lineHeight,
  textAlign,
  animated,
  style,
  children,
  ...props
}: TextProps) {
  const textColor = useTheme()[color];

  // An empty entry would take the type's own value away.
  const overrides = useMemo<TextStyle>(
    () => ({
      ...(textColor && { color: textColor }),
      ...(fontWeight && FontWeights[fontWeight] && { fontFamily: FontWeights[fontWeight] }),
      ...(lineHeight && { lineHeight: nfs(lineHeight) }),
      ...(textAlign && { textAlign }),
      ...(fontSize && { fontSize: nfs(fontSize) }),
    }),
    [textColor, fontWeight, lineHeight, textAlign, fontSize],
  );

  const Component = animated ? Animated.Text : PlatformText;
  const styles = [TextTypes[type], overrides, style] as StyleProp<TextStyle>;
  return (
    <Component allowFontScaling={false} {...props} style={styles}>
      {clean(children)}
    </Component>
  );
});
Text.displayName = 'Text';

/** A `Text` whose style may name theme colours, corners and tablet rules. */
export const SText = Steezy.withStyle(Text);
