/*
 * Draws a button whose look comes from two tables, one keyed by size and one by colour, and whose
 * press opens a route or runs an action. `Button` settles the width, the background and whether
 * presses count, then hands its props on to `ButtonContent` and `ButtonIcon`. While loading, a
 * loader replaces the content, but the icon stays.
 */
import { memo, type ReactElement, type ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ns } from '@/utils/appearance/scaling';
import type { PlainRouteName } from '@/utils/routes';
import { usePressAction } from '../../ports/router';
import { useTheme } from '../../theme/ThemeProvider';
import { Icon } from '../Icon/Icon';
import type { IconNames } from '../Icon/icons';
import { Loader } from '../Loader/Loader';
import { Text } from '../Text/Text';
import { type ButtonColor, foregrounds, getButtonColors } from './colors';
import { type ButtonSize, bodies, titleTypes } from './sizes';

export interface ButtonProps {
  size?: ButtonSize;
  color?: ButtonColor;
  title?: string;
  subtitle?: string;
  /**
   * A name is drawn in the colour that belongs to the button; an element is drawn as given,
   * neither tinted nor faded.
   */
  icon?: IconNames | ReactElement;
  leftContent?: ReactNode;
  /** Stands in place of title, subtitle and `leftContent`. */
  children?: ReactNode;
  onPress?: () => void;
  /** Path of a route or sheet; wins over `onPress`. */
  navigate?: PlainRouteName;
  disabled?: boolean;
  /**
   * Turns presses off as `disabled` does, but keeps the usual background.
   */
  loading?: boolean;
  /** Takes the full width, as the two largest sizes do by themselves. */
  stretch?: boolean;
  /**
   * `true` means 16 design units and a number is taken as it is; 0 gives no margin.
   */
  indentTop?: boolean | number;
  indent?: boolean;
  indentBottom?: boolean;
  style?: StyleProp<ViewStyle>;
  /**
   * Goes on the pressable itself, after the button's own styles, so it can override them; `style`
   * goes on the box around it.
   */
  buttonStyle?: StyleProp<ViewStyle>;
  /** What a screen reader says where no title tells it. */
  accessibilityLabel?: string;
}

export const Button = memo(function Button(props: ButtonProps) {
  const { size = 'large', color = 'primary', title, disabled = false, loading = false } = props;
  const colors = getButtonColors(useTheme())[color];
  const handlePress = usePressAction(props.navigate, props.onPress);
  // Decides three things together: whether the pressable stretches, whether it lays its parts in a
  // row, and whether the icon sits at the right edge or beside the title.
  const fillsWidth = props.stretch || size === 'large' || size === 'withSubtitle';
  const indentTop = props.indentTop === true ? 16 : props.indentTop;

  // While the loader hides the title, the title serves as the accessibility label, so the button
  // keeps its name.
  return (
    <View
      style={[
        indentTop ? { marginTop: ns(indentTop) } : null,
        props.indent && styles.indent,
        !fillsWidth && styles.fitting,
        props.indentBottom && styles.indentBottom,
        props.style,
      ]}
    >
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={props.accessibilityLabel ?? (loading ? title : undefined)}
        aria-busy={loading}
        disabled={disabled || loading}
        onPress={handlePress}
        style={({ pressed }) => [
          bodies[size],
          !fillsWidth && styles.inline,
          { backgroundColor: pressed ? colors.highlighted : disabled ? colors.disable : colors.background },
          props.buttonStyle,
        ]}
      >
        {loading ? <Loader color={foregrounds[color].title} /> : <ButtonContent {...props} />}
        {props.icon && <ButtonIcon {...props} icon={props.icon} isAtEdge={fillsWidth} />}
      </Pressable>
    </View>
  );
});

/**
 * Receives the props as the caller gave them, so the defaults for size and colour are repeated
 * here and must match those in `Button`.
 */
function ButtonContent(props: ButtonProps) {
  const { size = 'large', color = 'primary', title, subtitle, leftContent, children, disabled } = props;
  if (children) return <View style={styles.row}>{children}</View>;
  // This size draws no title, so without `leftContent` the row would be empty and only take room
  // beside the icon.
  if (size === 'icon' && !leftContent) return null;
  return (
    <View style={styles.row}>
      {leftContent && <View style={styles.leftContent}>{leftContent}</View>}
      {size !== 'icon' && (
        <View style={styles.texts}>
          <Text
            type={titleTypes[size]}
            color={foregrounds[color].title}
            numberOfLines={1}
            ellipsizeMode="tail"
            style={disabled && styles.disabled}
          >
            {title}
          </Text>
          {subtitle && (
            <Text type="body2" color="textSecondary" textAlign="center" numberOfLines={1}>
              {subtitle}
            </Text>
          )}
        </View>
      )}
    </View>
  );
}

/**
 * `size` needs no default here: when absent it differs from 'icon', as the default 'large' does.
 */
function ButtonIcon(props: ButtonProps & { icon: IconNames | ReactElement; isAtEdge: boolean }) {
  const { size, color = 'primary', icon, disabled, isAtEdge } = props;
  const drawn =
    typeof icon === 'string' ? (
      <Icon name={icon} color={foregrounds[color].icon} style={disabled && styles.disabled} />
    ) : (
      icon
    );
  return size === 'icon' ? (
    drawn
  ) : (
    <View style={isAtEdge ? styles.iconAtEdge : styles.iconBeside}>{drawn}</View>
  );
}

/**
 * `fitting` keeps the pressable from stretching across the outer box. `iconAtEdge` is out of the
 * flow, so the title stays centred in the full width, whereas `iconBeside` takes its place in the
 * row.
 */
const styles = StyleSheet.create({
  indent: { marginHorizontal: ns(16), marginBottom: ns(16) },
  indentBottom: { marginBottom: ns(16) },
  fitting: { alignItems: 'flex-start' },
  inline: { flexDirection: 'row', maxWidth: '100%' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    maxWidth: '100%',
    flexShrink: 1,
  },
  leftContent: { marginRight: 8 },
  texts: { alignItems: 'center', justifyContent: 'center', flexShrink: 1 },
  iconAtEdge: { position: 'absolute', right: ns(14), top: 0, bottom: 0, justifyContent: 'center', zIndex: 1 },
  iconBeside: { marginLeft: 6 },
  disabled: { opacity: 0.48 },
});
