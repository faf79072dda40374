import { ScrollView, StyleSheet, TextInput, View } from 'react-native';
import type { ModalContentProps, ModalFooterProps, ModalInputProps, ModalScrollViewProps } from '../types';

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

export function ScreenModalInput(props: ModalInputProps) {
  return <TextInput {...props} />;
}

const styles = StyleSheet.create({ scroll: { flex: 1 } });
