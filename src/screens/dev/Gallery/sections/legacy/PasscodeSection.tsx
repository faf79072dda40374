/*
 * Joins the passcode dots to the keyboard: a full code locks the keys, plays success or error, and
 * is then cleared for another try.
 */
import { useEffect, useRef, useState } from 'react';
import { Steezy, Text, View } from '@/legacy-uikit';
import { InlineKeyboard } from '@/shared/passcode/InlineKeyboard';
import { PASSCODE_LENGTH, PinCode, type PinCodeRef } from '@/shared/passcode/PinCode';

/**
 * Also filled in by the biometry button, so it has to be PASSCODE_LENGTH long to count as
 * complete.
 */
const SAMPLE = '1234';

export function PasscodeSection() {
  const dots = useRef<PinCodeRef>(null);
  const [value, setValue] = useState('');
  const isComplete = value.length === PASSCODE_LENGTH;

  useEffect(() => {
    if (!isComplete) return;
    if (value === SAMPLE) dots.current?.triggerSuccess();
    else dots.current?.triggerError();
    // The 600 ms leave the result on show before the dots and text reset.
    const timer = setTimeout(() => {
      setValue('');
      dots.current?.clearState();
    }, 600);
    // Stops a pending reset when the section unmounts.
    return () => clearTimeout(timer);
  }, [isComplete, value]);

  return (
    <>
      <Text textAlign="center" color="foregroundSecondary">{`Only ${SAMPLE} is right`}</Text>
      <View style={styles.dots}>
        <PinCode ref={dots} value={value} />
      </View>
      <InlineKeyboard
        biometryEnabled
        value={value}
        disabled={isComplete}
        onChange={(text) => setValue(text.slice(0, PASSCODE_LENGTH))}
        onBiometryPress={() => setValue(SAMPLE)}
      />
    </>
  );
}

const styles = Steezy.create({ dots: { height: 48 } });
