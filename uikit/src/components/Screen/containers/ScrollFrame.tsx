import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScreenBottomSeparator } from './ScreenBottomSeparator';

interface ScrollFrameProps {
  hideBottomSeparator?: boolean;
  children?: ReactNode;
}

/** Holds what scrolls, and the line that parts it from the tab bar. */
export function ScrollFrame({ hideBottomSeparator, children }: ScrollFrameProps) {
  return (
    <View style={styles.frame}>
      {children}
      {!hideBottomSeparator && <ScreenBottomSeparator />}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1 } });
