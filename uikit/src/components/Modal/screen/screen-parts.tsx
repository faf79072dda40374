/*
 * Supplies the page forms of a modal's content, footer and scroll view. They use `children` alone,
 * so other props passed to them have no effect on a page.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import type { ModalContentProps, ModalFooterProps, ModalScrollViewProps } from '../types';

export function ScreenModalContent({ children }: ModalContentProps) {
  return <View>{children}</View>;
}

export function ScreenModalFooter({ children }: ModalFooterProps) {
  return <View>{children}</View>;
}

export function ScreenModalScrollView({ children }: ModalScrollViewProps) {
  return (
    <ScrollView style={styles.scroll} showsVerticalScrollIndicator={false}>
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ scroll: { flex: 1 } });
