import { Steezy, Text, View } from '@verdane/uikit';

/** The number of a phrase's word, as an input's `leftContent`. `index` counts from 0. */
export function InputNumberPrefix({ index }: { index: number }) {
  return (
    <View style={styles.prefix} aria-hidden>
      <Text color="textSecondary" textAlign="right">
        {index + 1}:
      </Text>
    </View>
  );
}

const styles = Steezy.create({ prefix: { flex: 1, width: 50, paddingRight: 12, justifyContent: 'center' } });
