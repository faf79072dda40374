import { StyleSheet, View } from 'react-native';
import { hairline, ns } from '@/utils/appearance/scaling';
import { useTheme } from '../theme/ThemeProvider';
import type { LegacyColor } from '../theme/themes';

interface SeparatorProps {
  /** Lies along the parent's bottom edge, or with `toTop` along its top edge. */
  absolute?: boolean;
  toTop?: boolean;
  backgroundColor?: LegacyColor;
  leftOffset?: number;
}

/** A hairline that takes no room: it covers the edge of what is above it. */
export function Separator({
  absolute,
  toTop,
  backgroundColor = 'backgroundSecondary',
  leftOffset = 16,
}: SeparatorProps) {
  const { colors } = useTheme();
  const edge = absolute && [styles.absolute, toTop ? styles.top : styles.bottom];
  return (
    <View style={[styles.wrap, edge, { backgroundColor: colors[backgroundColor] }]}>
      <View style={[styles.line, { left: ns(leftOffset), borderColor: colors.border }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  wrap: { height: 0, zIndex: 1 },
  absolute: { position: 'absolute', left: 0, right: 0 },
  top: { top: 0 },
  bottom: { bottom: 0 },
  line: { position: 'absolute', right: 0, bottom: 0, borderBottomWidth: hairline },
});
