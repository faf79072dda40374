/*
 * Stacks a heading and the dots for a screen that owns the typed value; the ref goes straight on
 * to `PinCode`, so the screen itself triggers the verdict.
 */
import { Steezy, View } from '@verdane/uikit';
import type { Ref } from 'react';
import { Text } from '@/legacy-uikit/Text';
import { PinCode, type PinCodeRef } from './PinCode';

interface PasscodePromptProps {
  title: string;
  /**
   * Only its length reaches the eye: the dots never draw the characters.
   */
  value: string;
  ref?: Ref<PinCodeRef>;
}

/** A title above the dots, centred in the room that the keypad leaves. */
export function PasscodePrompt({ title, value, ref }: PasscodePromptProps) {
  return (
    <View style={styles.prompt}>
      <Text variant="h3" role="heading" textAlign="center">
        {title}
      </Text>
      <View style={styles.dots}>
        <PinCode ref={ref} value={value} />
      </View>
    </View>
  );
}

const styles = Steezy.create({
  prompt: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 16 },
  dots: { height: 12, marginTop: 20 },
});
