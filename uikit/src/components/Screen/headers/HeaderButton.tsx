/*
 * Draws the button that the header's back button is built on, passing the press handler, label and
 * disabled state straight to the touchable.
 */
import { Steezy } from '../../../steezy/steezy';
import { Icon, type IconColors } from '../../Icon/Icon';
import type { IconNames } from '../../Icon/icons';
import { TouchableOpacity } from '../../TouchableOpacity/TouchableOpacity';
import { View } from '../../View/View';

export interface HeaderButtonProps {
  icon: IconNames;
  accessibilityLabel: string;
  color?: IconColors;
  activeOpacity?: number;
  disabled?: boolean;
  onPress: () => void;
}

/** An icon on a round ground, in a touch area as high as the header. */
export function HeaderButton({ icon, color, ...touchable }: HeaderButtonProps) {
  // The style comes after the spread, so the touch area keeps its size whatever is passed in.
  return (
    <TouchableOpacity {...touchable} style={styles.button}>
      <View style={styles.circle}>
        <Icon name={icon} color={color} />
      </View>
    </TouchableOpacity>
  );
}

/**
 * The 32-point circle sits in the middle of a 64-point square, which leaves 16 points around it
 * that still take touches.
 */
const styles = Steezy.create(({ colors }) => ({
  button: { width: 64, height: 64, alignItems: 'center', justifyContent: 'center' },
  circle: {
    width: 32,
    height: 32,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.buttonSecondaryBackground,
  },
}));
