/*
 * Draws one row: left content or a picture, then the titles, then the values at the right end.
 * `ListItem` works out the left part and hands its props on to `Titles` and `Values`, which put
 * each text through `Slot`. With an `onPress` the row is wrapped in a touchable that writes the
 * pressed flag, a shared value that the left content or the caller can follow.
 */
import {
  FastImage,
  isString,
  type RowMeaning,
  RowTouchable,
  Steezy,
  type StyleProp,
  View,
} from '@verdane/uikit';
import { memo, type ReactNode } from 'react';
import { type SharedValue, useSharedValue } from 'react-native-reanimated';
import { Icon } from '../icons/Icon';
import { SText, type TextProps } from '../Text';
import { useTheme } from '../theme/ThemeProvider';
import type { LegacyColor } from '../theme/themes';

/** A text in a slot gets the slot's look; an element is shown as it is. */
export interface ListItemProps extends RowMeaning {
  title?: ReactNode;
  titleProps?: TextProps;
  titleStyle?: StyleProp;
  /** Beside the title. */
  label?: ReactNode;
  subtitle?: ReactNode;
  value?: ReactNode;
  valueStyle?: StyleProp;
  subvalue?: ReactNode;
  /** The address of a round picture on the left. */
  picture?: string;
  pictureStyle?: StyleProp;
  /**
   * The function form is called while the row renders and gets the pressed flag, so its content
   * can animate with a press without a new render.
   */
  leftContent?: ReactNode | ((isPressed: SharedValue<boolean>) => ReactNode);
  leftContentStyle?: StyleProp;
  rightContent?: ReactNode;
  chevron?: boolean;
  chevronColor?: LegacyColor;
  checkmark?: boolean;
  /**
   * Without it the row isn't touchable, and `role`, `checked`, `disabled` and `underlayColor` have
   * no effect.
   */
  onPress?: () => void;
  disabled?: boolean;
  /** Set by the `List`. */
  compact?: boolean;
  containerStyle?: StyleProp;
  underlayColor?: string;
  /** Receives the row's pressed flag. */
  isPressedSharedValue?: SharedValue<boolean>;
}

export const ListItem = memo(function ListItem(props: ListItemProps) {
  // Rows are compact unless told otherwise, which also covers a row used outside a `List`.
  const { leftContent, picture, onPress, compact = true } = props;
  const { colors } = useTheme();
  // Created even when the caller brings a flag, since a hook can't be called conditionally; the
  // caller's flag is then the one used.
  const ownFlag = useSharedValue(false);
  const isPressed = props.isPressedSharedValue ?? ownFlag;
  const left = typeof leftContent === 'function' ? leftContent(isPressed) : leftContent;

  // `compact` is passed to `Titles` again after the spread because `props` doesn't contain the
  // default. Left content and a picture can stand side by side, and without either the left column
  // is left out together with its padding.
  const row = (
    <View style={[styles.row, compact && styles.compactRow, props.containerStyle]}>
      {!!(left || picture) && (
        <View style={[styles.line, styles.left, props.leftContentStyle]}>
          {left}
          {!!picture && (
            <View style={[styles.picture, styles.pictureFrame, props.pictureStyle]}>
              <FastImage source={picture} style={styles.picture} />
            </View>
          )}
        </View>
      )}
      <Titles {...props} compact={compact} />
      <Values {...props} />
    </View>
  );

  // The touchable calls `onPress` with no arguments, so its press event never reaches the caller.
  if (!onPress) return row;
  return (
    <RowTouchable
      gestureHandler
      role={props.role}
      checked={props.checked}
      disabled={props.disabled}
      underlayColor={props.underlayColor ?? colors.backgroundHighlighted}
      onPress={() => onPress()}
      onPressIn={() => isPressed.set(true)}
      onPressOut={() => isPressed.set(false)}
    >
      {row}
    </RowTouchable>
  );
});

/**
 * `compact` swaps the emphasis: a strong title over a quiet subtitle when on, the reverse when
 * off. `titleProps` come last and override the defaults, so a `style` in them replaces the
 * shrinking one. The title is told to shrink and the label isn't, so a long title is cut before
 * the label beside it.
 */
function Titles({ title, titleProps, titleStyle, label, subtitle, compact }: ListItemProps) {
  return (
    <View style={[styles.titles, titleStyle]}>
      <View style={styles.line}>
        <Slot
          variant={compact ? 'label1' : 'body2'}
          color={compact ? 'textPrimary' : 'textSecondary'}
          numberOfLines={1}
          style={styles.shrinking}
          {...titleProps}
        >
          {title}
        </Slot>
        <Slot variant="label1" color="textTertiary" numberOfLines={1} style={styles.label}>
          {label}
        </Slot>
      </View>
      <Slot variant="body2" color={compact ? 'textSecondary' : 'textPrimary'} numberOfLines={1}>
        {subtitle}
      </Slot>
    </View>
  );
}

/**
 * Two spaces in front of a text value keep it off the title: "5" is shown as "  5". An element
 * gets no such gap and brings its own spacing.
 */
function Values({
  value,
  valueStyle,
  subvalue,
  rightContent,
  chevron,
  chevronColor,
  checkmark,
}: ListItemProps) {
  return (
    <View style={styles.values}>
      <Slot variant="label1" textAlign="right" style={[styles.shrinking, valueStyle]}>
        {isString(value) ? `  ${value}` : value}
      </Slot>
      <Slot variant="body2" color="textSecondary" textAlign="right">
        {subvalue}
      </Slot>
      <View style={styles.line}>
        {rightContent}
        {chevron && <Icon name="ic-chevron-right-16" color={chevronColor} />}
        {checkmark && <Icon name="ic-donemark-thin-28" color="accentPrimary" />}
      </View>
    </View>
  );
}

/**
 * Text styling applies to strings only. For an element every other prop given here is dropped, and
 * an empty slot renders nothing.
 */
function Slot(props: Parameters<typeof SText>[0]) {
  return isString(props.children) ? <SText {...props} /> : props.children;
}

/**
 * `compactRow` follows `row` in the style list, so its vertical padding of 16 replaces the 8. With
 * a picture of 44 the row is then at least 44 + 32 = 76 high, or 44 + 16 = 60 when not compact. A
 * radius of 22, half the picture's side, makes the frame a circle.
 */
const styles = Steezy.create(({ colors }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 56,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  compactRow: { paddingVertical: 16 },
  line: { flexDirection: 'row', alignItems: 'center' },
  left: { paddingRight: 16 },
  picture: { width: 44, height: 44 },
  pictureFrame: { borderRadius: 22, overflow: 'hidden', backgroundColor: colors.backgroundContentAttention },
  titles: { flexGrow: 1, flexShrink: 1 },
  shrinking: { flexShrink: 1 },
  label: { marginLeft: 4 },
  // A long value wraps before it pushes the title out of the row.
  values: { alignItems: 'flex-end', maxWidth: '70%' },
}));
