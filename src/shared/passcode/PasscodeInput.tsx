/*
 * Draws a heading over a passcode's dots, coloured from the component kit's theme, where `PinCode`
 * takes its colours from the legacy one.
 */
import { Steezy, Text, useTheme, View } from '@verdane/uikit';
import type { Ref } from 'react';
import { PasscodeDots, type PinCodeRef } from './PinCode';

interface PasscodeInputProps {
  value: string;
  label: string;
  length?: number;
  ref?: Ref<PinCodeRef>;
}

/** A label above a passcode's dots, for screens built from the component kit. */
export function PasscodeInput({ label, ...dots }: PasscodeInputProps) {
  const { backgroundContentTint, accentBlue, accentRed } = useTheme();
  // Filled and success share one accent, so with every dot filled a success shows only as a second
  // pop.
  const colors = { empty: backgroundContentTint, filled: accentBlue, success: accentBlue, error: accentRed };
  return (
    <View>
      <Text type="h3" textAlign="center">
        {label}
      </Text>
      <View style={styles.dots}>
        <PasscodeDots {...dots} colors={colors} />
      </View>
    </View>
  );
}

const styles = Steezy.create({ dots: { height: 12, marginTop: 20 } });
