import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { hairline } from '@/utils/appearance/scaling';
import { useTheme } from '../../theme/ThemeProvider';

interface ListSeparatorProps {
  leftOffset?: number;
  rightOffset?: number;
}

/** Takes no room: it covers the lowest half point of the row above. */
export const ListSeparator = memo(function ListSeparator({
  leftOffset = 16,
  rightOffset = 0,
}: ListSeparatorProps) {
  const { separatorCommon } = useTheme();
  return (
    <View style={styles.container}>
      <View style={[styles.line, { left: leftOffset, right: rightOffset, borderColor: separatorCommon }]} />
    </View>
  );
});

const styles = StyleSheet.create({
  container: { height: 0, zIndex: 1 },
  // Browsers round a border up to a whole pixel, but may round so thin a box out of the row.
  line: { position: 'absolute', bottom: 0, borderBottomWidth: hairline },
});
