import type { TextInputRef } from '@verdane/uikit';
import { useEffect, useRef } from 'react';

const OPENING_MS = 400;
const SLIDE_MS = 300;

/** The ref for a step's field, which has the focus while the step is current. Neither interrupts an animation. */
export function useStepFocus(isActive: boolean) {
  const field = useRef<TextInputRef>(null);
  const isOpening = useRef(true);

  useEffect(() => {
    const wasOpening = isOpening.current;
    isOpening.current = false;
    if (isActive && !wasOpening) return field.current?.focus();

    const timer = isActive
      ? setTimeout(() => field.current?.focus(), OPENING_MS)
      : setTimeout(() => field.current?.blur(), SLIDE_MS);
    return () => clearTimeout(timer);
  }, [isActive]);

  return field;
}
