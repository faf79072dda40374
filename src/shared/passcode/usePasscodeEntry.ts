import { useFocusEffect } from '@verdane/uikit';
import { useCallback, useRef, useState } from 'react';
import { delayInView } from '@/utils/timing/delayInView';
import { PASSCODE_LENGTH, type PinCodeRef } from './PinCode';
import { CHECK_DELAY_MS, reportCheckFailure } from './passcode-check';
import { usePendingSteps, type Wait } from './usePendingSteps';

interface PasscodeEntryOptions {
  /** Runs after the last digit. If it fails, the dots shake and empty. */
  check(passcode: string, wait: Wait): Promise<void>;
  onFail?(error: Error): void;
}

/** The state of a screen that asks for the passcode: see `PasscodeForm`. */
export function usePasscodeEntry({ check, onFail = reportCheckFailure }: PasscodeEntryOptions) {
  const [value, setValue] = useState('');
  const dots = useRef<PinCodeRef>(null);
  const pending = usePendingSteps();

  const clear = useCallback(() => {
    setValue('');
    dots.current?.clearState();
  }, []);

  function refuse() {
    clear();
    dots.current?.triggerError();
  }

  function enter(text: string) {
    if (pending.isRunning()) return;
    const passcode = text.slice(0, PASSCODE_LENGTH);
    setValue(passcode);
    if (passcode.length < PASSCODE_LENGTH) return;

    void pending.run(
      async (wait) => {
        await wait(delayInView(CHECK_DELAY_MS));
        await check(passcode, wait);
      },
      (error) => {
        onFail(error);
        refuse();
      },
    );
  }

  // A check that was cancelled by something opening above must not leave the keypad disabled.
  useFocusEffect(clear);

  return { value, dots, pending, enter, refuse };
}

export type PasscodeEntry = ReturnType<typeof usePasscodeEntry>;
