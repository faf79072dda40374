/*
 * Leads a form through the current passcode, a new one and its repeat. Each change of text reaches
 * `enter`, which stores it under the present step and, at full length, moves on or starts a
 * delayed sequence in `usePendingSteps`. Input is ignored while a sequence runs, and leaving the
 * screen makes its next `wait` reject.
 */
import { useFocusEffect } from '@verdane/uikit';
import { useCallback, useRef, useState } from 'react';
import { delay } from '@/utils/timing/delay';
import { NoVaultError } from '@/wallet/vault/errors';
import { vault, vd } from '@/wallet/vd';
import { PASSCODE_LENGTH, type PinCodeRef } from './PinCode';
import { CHECK_DELAY_MS, reportCheckFailure, SUCCESS_DELAY_MS } from './passcode-check';
import { usePendingSteps, type Wait } from './usePendingSteps';

export const pinSteps = ['current', 'new', 'repeat'] as const;
export type PinStep = (typeof pinSteps)[number];

export interface CreatePinFormProps {
  /** Gets the confirmed passcode. It reports its own failures: the form swallows them. */
  onPinCreated(pin: string): unknown;
  /** Asks for the current passcode first. */
  validateOldPin?: boolean;
  onOldPinValidated?(pin: string): void;
}

const VERDICT_DELAY_MS = 500;
const HAND_OVER_DELAY_MS = 350;
const RETRY_DELAY_MS = 500;
const SHAKE_MS = 450;

const noValues: Record<PinStep, string> = { current: '', new: '', repeat: '' };

/** The steps of choosing a passcode. They start over whenever the screen gains focus. */
export function useCreatePin({ onPinCreated, validateOldPin, onOldPinValidated }: CreatePinFormProps) {
  const firstStep = validateOldPin ? 'current' : 'new';
  const [step, setStep] = useState<PinStep>(firstStep);
  const [values, setValues] = useState(noValues);
  const currentDots = useRef<PinCodeRef>(null);
  const repeatDots = useRef<PinCodeRef>(null);
  const pending = usePendingSteps();

  useFocusEffect(
    useCallback(() => {
      setStep(firstStep);
      setValues(noValues);
      currentDots.current?.clearState();
      repeatDots.current?.clearState();
    }, [firstStep]),
  );

  async function checkCurrent(pin: string, wait: Wait) {
    await wait(delay(CHECK_DELAY_MS));
    if (!vd.walletForUnlock) throw new NoVaultError();
    // The exported result is dropped: the call serves only to test the passcode, and its rejection
    // ends in `refuseCurrent`.
    await wait(vault.exportWithPasscode(vd.walletForUnlock.identifier, pin));
    currentDots.current?.triggerSuccess();
    onOldPinValidated?.(pin);
    await wait(delay(SUCCESS_DELAY_MS));
    setStep('new');
  }

  function refuseCurrent(error: Error) {
    reportCheckFailure(error);
    currentDots.current?.triggerError();
    setValues(noValues);
  }

  async function handOver(pin: string, wait: Wait) {
    await wait(delay(VERDICT_DELAY_MS));
    repeatDots.current?.triggerSuccess();
    await wait(delay(HAND_OVER_DELAY_MS));
    try {
      // Awaited without `wait`, so leaving the screen at this point doesn't raise a cancellation.
      await onPinCreated(pin);
    } finally {
      // Input stays ignored for another 500 ms, whether the hand-over worked or failed.
      await delay(RETRY_DELAY_MS);
    }
  }

  async function refuseRepeat(wait: Wait) {
    await wait(delay(VERDICT_DELAY_MS));
    // Keeps the current passcode and empties the other two, so a mismatch costs the user only the
    // last two steps.
    setValues(({ current }) => ({ ...noValues, current }));
    repeatDots.current?.clearState();
    repeatDots.current?.triggerError();
    // Outlasts the 400 ms shake, which would be cut off if the step changed sooner.
    await wait(delay(SHAKE_MS));
    setStep('new');
  }

  function enter(text: string) {
    if (pending.isRunning()) return;
    // Pasting 6 digits keeps the first 4.
    const pin = text.slice(0, PASSCODE_LENGTH);
    setValues((previous) => ({ ...previous, [step]: pin }));
    if (pin.length < PASSCODE_LENGTH) return;

    if (step === 'current') void pending.run((wait) => checkCurrent(pin, wait), refuseCurrent);
    else if (step === 'new') setStep('repeat');
    else void pending.run(pin === values.new ? (wait) => handOver(pin, wait) : refuseRepeat);
  }

  return { step, values, dots: { current: currentDots, new: undefined, repeat: repeatDots }, enter };
}
