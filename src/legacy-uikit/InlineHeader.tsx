/*
 * Draws a heading in a row 56 high. The margin above it adds 16, so the heading takes 72 unless
 * skipMargin is set.
 */
import { Steezy, View } from '@verdane/uikit';
import { Text } from './Text';

/** A section heading inside the content. */
export function InlineHeader({ children, skipMargin }: { children: string; skipMargin?: boolean }) {
  return (
    <View style={[styles.row, !skipMargin && styles.margin]}>
      <Text role="heading" variant="h3">
        {children}
      </Text>
    </View>
  );
}

const styles = Steezy.create({
  row: { height: 56, flexDirection: 'row', alignItems: 'center' },
  margin: { marginTop: 16 },
});
