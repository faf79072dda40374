/*
 * Draws a round icon with a caption below it, as one touch target that opens a route or runs an
 * action. The outer view fixes the width, so buttons in a row line up whatever their titles, and a
 * title too long for it is cut to one line.
 */
import { memo } from 'react';
import type { PlainRouteName } from '@/utils/routes';
import { usePressAction } from '../../ports/router';
import { Steezy } from '../../steezy/steezy';
import { Icon } from '../Icon/Icon';
import type { IconNames } from '../Icon/icons';
import { Text } from '../Text/Text';
import { TouchableOpacity } from '../TouchableOpacity/TouchableOpacity';
import { View } from '../View/View';

/**
 * The values are also the keys of the width styles below: 72 for 'small', 80 for 'large'.
 */
export type HorizontalIndent = 'small' | 'large';

export interface IconButtonProps {
  /**
   * Without it the circle is drawn empty.
   */
  iconName?: IconNames;
  title?: string;
  /** Path of a route or sheet; wins over `onPress`. */
  navigate?: PlainRouteName;
  onPress?: () => void;
  /**
   * `IconButtonList` overrides this when the list itself is 'large'.
   */
  horizontalIndent?: HorizontalIndent;
}

export const IconButton = memo(function IconButton(props: IconButtonProps) {
  const { iconName, title, navigate, onPress, horizontalIndent = 'small' } = props;
  const handlePress = usePressAction(navigate, onPress);

  return (
    <View style={styles[horizontalIndent]}>
      <TouchableOpacity style={styles.button} onPress={handlePress}>
        <View style={styles.circle}>
          {iconName && <Icon name={iconName} color="buttonTertiaryForeground" />}
        </View>
        <Text type="label3" color="textSecondary" numberOfLines={1}>
          {title}
        </Text>
      </TouchableOpacity>
    </View>
  );
});

const styles = Steezy.create(({ colors }) => ({
  small: { width: 72 },
  large: { width: 80 },
  button: {
    paddingVertical: 8,
    alignItems: 'center',
    justifyContent: 'center',
  },
  circle: {
    width: 44,
    height: 44,
    borderRadius: 22,
    marginBottom: 8,
    backgroundColor: colors.buttonTertiaryBackground,
    alignItems: 'center',
    justifyContent: 'center',
  },
}));
