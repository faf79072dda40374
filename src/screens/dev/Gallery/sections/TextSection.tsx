/*
 * Shows one line of sample text in each type that TextTypes has.
 */
import { Text, TextTypes } from '@verdane/uikit';

export function TextSection() {
  return Object.keys(TextTypes).map((type) => (
    <Text key={type} type={type as keyof typeof TextTypes} numberOfLines={1}>
      {type} 1,234.56 TON
    </Text>
  ));
}
