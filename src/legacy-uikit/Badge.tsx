/*
 * Draws a short caption in a bordered box whose border colour follows the current theme.
 */
import { Steezy, type StyleProp, View } from '@verdane/uikit';
import type { ReactNode } from 'react';
import { ns } from '@/utils/appearance/scaling';
import { Text } from './Text';
import { useTheme } from './theme/ThemeProvider';

/** A small outlined label. */
export function Badge({ children, style }: { children: ReactNode; style?: StyleProp }) {
  // The colour is read while rendering, so it can't live in the static styles below. The caller's
  // style is last in the list and can override it.
  const { colors } = useTheme();
  return (
    <View style={[styles.box, { borderColor: colors.backgroundTertiary }, style]}>
      <Text fontSize={10} lineHeight={14} fontWeight={600} color="foregroundSecondary">
        {children}
      </Text>
    </View>
  );
}

/**
 * The paddings differ by one, which puts the middle of the content at 3.5 + (22 - 8) / 2 = 10.5,
 * half a unit above the middle of the box.
 */
const styles = Steezy.create({
  box: {
    height: 22,
    paddingHorizontal: 6,
    paddingTop: 3.5,
    paddingBottom: 4.5,
    borderRadius: ns(6),
    borderWidth: ns(1),
    alignItems: 'center',
    justifyContent: 'center',
  },
});
