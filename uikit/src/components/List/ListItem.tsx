/*
 * Draws a list row: a picture or other content at the left, two lines of text with children below,
 * then content and a chevron at the right. The row is built once and wrapped in a touchable only
 * if `onPress` or `navigate` gives it something to do. Press and release write to a shared value,
 * which reaches the parts inside through context without rendering the row again. When the
 * children can be pressed too, the button role moves from the whole row to its texts, so that a
 * screen reader can reach both.
 */
import { memo, type ReactNode } from 'react';
import { useSharedValue } from 'react-native-reanimated';
import { ns } from '@/utils/appearance/scaling';
import type { PlainRouteName } from '@/utils/routes';
import { usePressAction } from '../../ports/router';
import { Steezy } from '../../steezy/steezy';
import type { StyleProp } from '../../steezy/types';
import type { ThemeColor } from '../../theme/themes';
import { Icon } from '../Icon/Icon';
import { FastImage } from '../Picture/FastImage';
import { View } from '../View/View';
import { ListItemTexts, type ListItemTextsProps } from './ListItemTexts';
import { ListItemPressedContext } from './pressed-item';
import { type RowMeaning, RowTouchable } from './RowTouchable';

export interface ListItemProps extends ListItemTextsProps, RowMeaning {
  /** Address of an image. */
  picture?: string;
  /**
   * Anything but `small` keeps the radius of 22, which makes a circle of the 44 by 44 picture.
   */
  pictureCorner?: 'full' | 'small';
  pictureStyle?: StyleProp;
  leftContent?: ReactNode;
  leftContentStyle?: StyleProp;
  rightContent?: ReactNode;
  /** Stands under the two lines of text. */
  children?: ReactNode;
  /** `children` hold something pressable. A screen reader then takes only the two lines as the row's button. */
  hasPressableChildren?: boolean;
  chevron?: boolean;
  chevronColor?: ThemeColor;
  onPress?: () => void;
  /** Path of a route or sheet; wins over `onPress`. */
  navigate?: PlainRouteName;
  disabled?: boolean;
  /** Takes part in the gesture system, for rows inside surfaces that follow the finger. */
  gestureHandler?: boolean;
}

export const ListItem = memo(function ListItem(props: ListItemProps) {
  const { leftContent, picture, rightContent, children, chevron, chevronColor = 'iconTertiary' } = props;
  const { onPress, navigate, disabled, gestureHandler, role, checked } = props;
  // 1 while the finger is down, otherwise 0.
  const pressed = useSharedValue(0);
  const handlePress = usePressAction(navigate, onPress);

  const isPressable = Boolean(onPress || navigate);
  // A disabled row is never split: it stays one element, announced as a disabled button. An
  // enabled row with `onPress` and `hasPressableChildren` is split, and `accessible` on its
  // touchable becomes false so that it doesn't swallow the elements inside.
  const isSplit = isPressable && !disabled && props.hasPressableChildren;
  // Made once, as the same texts go either into the split row's own button or straight into the
  // column.
  const texts = <ListItemTexts {...props} />;

  const row = (
    <View style={styles.row}>
      {(leftContent || picture) && (
        <View style={[styles.left, props.leftContentStyle]}>
          {leftContent}
          {picture && (
            <View
              style={[
                styles.picture,
                props.pictureCorner === 'small' && styles.smallCorner,
                props.pictureStyle,
              ]}
            >
              <FastImage source={picture} alt="" style={styles.image} />
            </View>
          )}
        </View>
      )}
      <View style={styles.texts}>
        {isSplit ? (
          <View
            accessible
            accessibilityRole="button"
            accessibilityActions={activate}
            onAccessibilityAction={handlePress}
          >
            {texts}
          </View>
        ) : (
          texts
        )}
        {children}
      </View>
      {rightContent}
      {chevron && <Icon name="ic-chevron-right-16" color={chevronColor} />}
    </View>
  );

  // The context surrounds plain rows as well, because tinted texts throw when there is no row
  // around them.
  return (
    <ListItemPressedContext value={pressed}>
      {isPressable ? (
        <RowTouchable
          disabled={disabled}
          gestureHandler={gestureHandler}
          role={role}
          checked={checked}
          accessible={!isSplit}
          onPress={handlePress}
          onPressIn={() => pressed.set(1)}
          onPressOut={() => pressed.set(0)}
        >
          {row}
        </RowTouchable>
      ) : (
        row
      )}
    </ListItemPressedContext>
  );
});

/**
 * The one action on offer, so the handler needn't look at which was asked for. A screen reader's
 * activation goes to `handlePress` directly, the same function that a touch on the row calls.
 */
const activate = [{ name: 'activate' }];

/**
 * Both also set the height of the left part: where `ns` leaves 16 as it is, 56 - 2 × 16 = 24
 * remains between the row's paddings.
 */
const MIN_HEIGHT = 56;
const PADDING = 16;

const styles = Steezy.create(({ colors, corners }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: PADDING,
    paddingVertical: PADDING,
    minHeight: MIN_HEIGHT,
  },
  left: {
    flexDirection: 'row',
    alignSelf: 'flex-start',
    paddingRight: 16,
    // On a narrow screen the content shrinks and the row doesn't; an icon stays level with a single line.
    minHeight: MIN_HEIGHT - 2 * ns(PADDING),
    alignItems: 'center',
  },
  picture: {
    width: 44,
    height: 44,
    borderRadius: 22,
    backgroundColor: colors.backgroundContentTint,
    overflow: 'hidden',
  },
  image: { width: '100%', height: '100%' },
  smallCorner: { borderRadius: corners.small },
  texts: { flex: 1 },
}));
