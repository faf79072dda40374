import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsBlocked } from './BlockingLoader';

/** What the blocking loader lies over: out of a screen reader's reach while that is shown. */
export function BlockableContent({ children }: { children: ReactNode }) {
  return (
    <View aria-hidden={useIsBlocked()} style={styles.content}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ content: { flex: 1 } });
