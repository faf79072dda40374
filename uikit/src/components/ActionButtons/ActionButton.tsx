/*
 * Draws one cell of a row of actions, an icon above its title, and makes it as wide as its share
 * of the window.
 */
import { useWindowDimensions } from 'react-native';
import { Steezy } from '../../steezy/steezy';
import { Icon } from '../Icon/Icon';
import type { IconNames } from '../Icon/icons';
import { Text } from '../Text/Text';
import { TouchableOpacity } from '../TouchableOpacity/TouchableOpacity';

export interface ActionButtonProps {
  title: string;
  icon: IconNames;
  onPress: () => void;
  disabled?: boolean;
  /** How many cells share the row. */
  inRow?: number;
}

export function ActionButton({ title, icon, onPress, disabled, inRow = 3 }: ActionButtonProps) {
  // A window 392 wide leaves 360 to share: 120 for each of three cells, 180 for each of two. The
  // hook renders the cell again when the window changes size.
  const width = (useWindowDimensions().width - 32) / inRow;
  return (
    <TouchableOpacity
      activeOpacity={0.7}
      onPress={onPress}
      disabled={disabled}
      style={[styles.cell, { width }, disabled && styles.disabled]}
    >
      <Icon name={icon} />
      <Text type="label3" color="textSecondary" textAlign="center">
        {title}
      </Text>
    </TouchableOpacity>
  );
}

const styles = Steezy.create({
  cell: { alignItems: 'center', paddingVertical: 16, gap: 4 },
  disabled: { opacity: 0.4 },
});
