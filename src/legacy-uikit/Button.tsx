/*
 * Draws the app's pressable button in a choice of sizes and colour modes. The size picks fixed
 * measures from a table, while the mode, the disabled flag and the press state go through
 * chooseColors. The one piece of state is whether a finger is down; it feeds both the colours and
 * the slots beside the title. While loading, a spinner takes the place of the content and presses
 * are blocked.
 */
import { Steezy, type StyleProp } from '@verdane/uikit';
import { type ReactNode, useState } from 'react';
import { type AccessibilityProps, Pressable, type ViewStyle } from 'react-native';
import { ns } from '@/utils/appearance/scaling';
import { Loader } from './Loader';
import { Text } from './Text';
import { useTheme } from './theme/ThemeProvider';
import { FONT, type LegacyColor, type LegacyTheme, RADIUS } from './theme/themes';

/**
 * A slot can be a function so that an icon beside the title can change its look together with the
 * pressed background.
 */
type Slot = ReactNode | ((state: { isPressed: boolean }) => ReactNode);

export interface ButtonProps extends Pick<AccessibilityProps, 'accessibilityLabel'> {
  size?: 'navbar_small' | 'navbar_icon' | 'small' | 'medium_rounded' | 'large_rounded' | 'large';
  mode?: 'primary' | 'secondary' | 'tertiary' | 'primary_red' | 'light';
  children?: ReactNode;
  before?: Slot;
  after?: Slot;
  onPress?: () => void;
  onPressIn?: () => void;
  onPressOut?: () => void;
  disabled?: boolean;
  isLoading?: boolean;
  /** Swaps the resting and the pressed background of a secondary button. */
  inverted?: boolean;
  titleFont?: keyof typeof FONT;
  /**
   * Drops the height taken from the size table, so that the content can set it.
   */
  withoutFixedHeight?: boolean;
  withoutTextPadding?: boolean;
  style?: StyleProp;
}

/**
 * The values in box are already scaled with ns, but height is raw and gets scaled in Button.
 * Scaling it here too would apply the factor twice.
 */
interface Measures {
  height: number;
  box: ViewStyle;
  variant: 'label1' | 'label2';
  titlePadding?: number;
}

const sizes: Record<NonNullable<ButtonProps['size']>, Measures> = {
  navbar_small: {
    height: 32,
    variant: 'label2',
    box: { minWidth: ns(32), borderRadius: ns(16), paddingHorizontal: ns(12) },
  },
  navbar_icon: {
    height: 32,
    variant: 'label1',
    box: { width: ns(32), borderRadius: ns(16), padding: ns(8) },
  },
  small: { height: 36, variant: 'label2', titlePadding: 16, box: { minWidth: ns(36), borderRadius: ns(18) } },
  medium_rounded: {
    height: 36,
    variant: 'label2',
    box: { height: ns(36), borderRadius: ns(RADIUS.large), paddingHorizontal: ns(16) },
  },
  large_rounded: {
    height: 48,
    variant: 'label1',
    titlePadding: 20,
    box: { minWidth: ns(48), borderRadius: ns(24) },
  },
  large: {
    height: 56,
    variant: 'label1',
    titlePadding: 8,
    box: { minWidth: ns(56), borderRadius: ns(RADIUS.normal) },
  },
};

/**
 * Leaves background undefined where the mode has none. The title is a colour name that Text and
 * Loader resolve, whereas the background is a colour value.
 */
function chooseColors(
  { mode = 'primary', disabled, inverted = false }: ButtonProps,
  isPressed: boolean,
  { colors }: LegacyTheme,
): { background?: string; title: LegacyColor } {
  switch (mode) {
    case 'primary': {
      // Disabled wins over pressed. This is the one mode with its own disabled background; the
      // others rely on the faded title.
      const enabled = isPressed ? colors.buttonPrimaryBackgroundHighlighted : colors.buttonPrimaryBackground;
      return {
        background: disabled ? colors.buttonPrimaryBackgroundDisabled : enabled,
        title: 'buttonPrimaryForeground',
      };
    }
    // Comparing the two flags does the swap: not pressed and not inverted are equal, giving the
    // normal background, as do pressed and inverted. If just one is true, the highlighted one is
    // used.
    case 'secondary':
      return {
        background:
          isPressed === inverted
            ? colors.buttonSecondaryBackground
            : colors.buttonSecondaryBackgroundHighlighted,
        title: 'buttonSecondaryForeground',
      };
    // There is no background to change, so the title shows the press.
    case 'tertiary':
      return { title: isPressed ? 'foregroundSecondary' : 'foregroundPrimary' };
    case 'primary_red':
      return { background: colors.accentNegative, title: 'buttonPrimaryForeground' };
    case 'light':
      // The pressed shade is a fixed colour and doesn't follow the theme.
      return { background: isPressed ? '#E4E5E6' : colors.foregroundPrimary, title: 'backgroundPrimary' };
  }
}

export function Button(props: ButtonProps) {
  const {
    size = 'large',
    children: title,
    disabled,
    isLoading,
    titleFont = 'medium',
    accessibilityLabel,
  } = props;
  const [isHeld, setHeld] = useState(false);
  // Derived rather than stored, so a button that becomes disabled or starts loading under the
  // finger drops its pressed look at once.
  const isPressed = isHeld && !disabled && !isLoading;
  const colors = chooseColors(props, isPressed, useTheme());
  const { height, box, variant, titlePadding } = sizes[size];
  // Later entries win: the size's box over the base, and the caller's style over everything before
  // it.
  const style = Steezy.useStyle([
    styles.box,
    { backgroundColor: colors.background },
    !props.withoutFixedHeight && { height: ns(height) },
    box,
    props.style,
  ]);
  const draw = (slot: Slot) => (typeof slot === 'function' ? slot({ isPressed }) : slot);

  // A loading button no longer renders its title, so a string title becomes the accessibility
  // label. A title that is an element can't be used that way and needs an explicit
  // accessibilityLabel. The arrow around onPress keeps the press event from reaching the caller.
  return (
    <Pressable
      role="button"
      accessibilityLabel={accessibilityLabel ?? (isLoading && typeof title === 'string' ? title : undefined)}
      aria-busy={isLoading}
      disabled={disabled || isLoading}
      onPress={() => props.onPress?.()}
      onPressIn={() => {
        // The state is set before the caller's handler runs, here and on release.
        setHeld(true);
        props.onPressIn?.();
      }}
      onPressOut={() => {
        setHeld(false);
        props.onPressOut?.();
      }}
      style={style}
    >
      {isLoading ? (
        <Loader color={colors.title} />
      ) : (
        <>
          {draw(props.before)}
          {!!title && (
            <Text
              variant={variant}
              color={colors.title}
              numberOfLines={1}
              style={{
                flexShrink: 1,
                fontFamily: FONT[titleFont],
                opacity: disabled ? 0.32 : 1,
                paddingHorizontal: props.withoutTextPadding ? 0 : ns(titlePadding),
              }}
            >
              {title}
            </Text>
          )}
          {draw(props.after)}
        </>
      )}
    </Pressable>
  );
}

const styles = Steezy.create({
  box: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
});
