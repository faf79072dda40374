/*
 * Draws a pill with the picture and name of the current choice and a switch icon, all of it one
 * touch target. It keeps no state and only passes the press on.
 */
import { type ComponentProps, memo } from 'react';
import { Steezy } from '../../steezy/steezy';
import { Icon } from '../Icon/Icon';
import { FastImage } from '../Picture/FastImage';
import { Text } from '../Text/Text';
import { TouchableOpacity } from '../TouchableOpacity/TouchableOpacity';
import { View } from '../View/View';

export interface HeaderSwitchProps {
  /** Picture and name of the current choice. */
  icon: ComponentProps<typeof FastImage>['source'];
  title: string;
  /** Offers the other choices. */
  onPress: () => void;
}

export const HeaderSwitch = memo(function HeaderSwitch({ icon, title, onPress }: HeaderSwitchProps) {
  // The empty `alt` marks the picture as decoration, since the title beside it already names the
  // choice.
  return (
    <TouchableOpacity onPress={onPress}>
      <View style={styles.pill}>
        <FastImage source={icon} alt="" style={styles.picture} />
        <Text type="label2" color="buttonSecondaryForeground">
          {title}
        </Text>
        <Icon name="ic-switch-16" color="iconSecondary" />
      </View>
    </TouchableOpacity>
  );
});

/**
 * The picture's 24 and the padding of 4 above and below make 32, of which the radius 16 is half.
 */
const styles = Steezy.create(({ colors }) => ({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    padding: 4,
    paddingRight: 8,
    borderRadius: 16,
    backgroundColor: colors.buttonSecondaryBackground,
  },
  picture: { width: 24, height: 24, borderRadius: 12 },
}));
