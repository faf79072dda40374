/*
 * Draws a small round button with a plus or a minus and hands presses to `onPress`. The `type`
 * picks the sign's path and, when no label is passed, the translated accessibility label.
 */
import { isIOS, Steezy, TouchableOpacity, useTheme, View } from '@verdane/uikit';
import Svg, { Path } from 'react-native-svg';
import { t } from '@/i18n/translator';

interface ListButtonProps {
  type?: 'add' | 'remove';
  /** Says what is added or removed. */
  accessibilityLabel?: string;
  onPress?: () => void;
}

/**
 * Both paths lie in a 12 by 12 box. The 1 unit left free at each end is the room for the round
 * caps of the 2 wide stroke, which would be clipped if the lines ran to the edge.
 */
const signs = { add: 'M1 6h10M6 1v10', remove: 'M1 6h10' };

/** The round plus or minus at the start of a row. */
export function ListButton({ type = 'remove', accessibilityLabel, onPress }: ListButtonProps) {
  const { iconPrimary } = useTheme();
  return (
    <TouchableOpacity
      gestureHandler={isIOS}
      accessibilityLabel={accessibilityLabel ?? t(`accessibility.${type}`)}
      hitSlop={8}
      onPress={onPress}
      style={styles.button}
    >
      <View style={styles.circle}>
        <Svg width={12} height={12}>
          <Path d={signs[type]} stroke={iconPrimary} strokeWidth={2} strokeLinecap="round" />
        </Svg>
      </View>
    </TouchableOpacity>
  );
}

const centered = { alignItems: 'center', justifyContent: 'center' } as const;

const styles = Steezy.create(({ colors }) => ({
  button: { ...centered, width: 28, height: 28 },
  circle: {
    ...centered,
    width: 24,
    height: 24,
    borderRadius: 14,
    backgroundColor: colors.backgroundContentTint,
  },
}));
