import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { t } from '@/i18n/translator';
import { triggerNotificationError, triggerNotificationSuccess } from '@/utils/phone/haptics';

export enum FooterState {
  INITIAL = 0,
  LOADING = 1,
  SUCCESS = 2,
  /** Shows nothing. */
  RETURN = 3,
  ERROR = 4,
}

export interface ActionFooterRef {
  /** `onDone` runs once the success mark has been shown, also if the sheet was closed meanwhile. */
  setState(state: FooterState, onDone?: () => void): void;
  /** Without a text, shows the last one. With `durationMs`, the confirm control returns after that time. */
  setError(text?: string, durationMs?: number): void;
  /** A line under the spinner. */
  setLoadingNote(text?: string): void;
  /** A warning above the confirm control. */
  setNotice(text?: string): void;
  reset(): void;
}

const SUCCESS_DURATION_MS = 1750;

/** What the footer shows, driven through its handle. A new state cancels the timer of the one before. */
export function useFooterState(ref: Ref<ActionFooterRef> | undefined, onSuccessShown: () => void) {
  const [state, setShownState] = useState(FooterState.INITIAL);
  const [errorText, setErrorText] = useState<string>();
  const [loadingNote, setLoadingNote] = useState<string>();
  // An object, since another transfer's can have the same words.
  const [notice, setNotice] = useState<{ text: string }>();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const latestOnSuccessShown = useRef(onSuccessShown);
  latestOnSuccessShown.current = onSuccessShown;

  useImperativeHandle(ref, () => {
    const setState: ActionFooterRef['setState'] = (next, onDone) => {
      clearTimeout(timer.current);
      setShownState(next);
      if (next === FooterState.ERROR) triggerNotificationError();
      if (next === FooterState.SUCCESS) {
        triggerNotificationSuccess();
        timer.current = setTimeout(() => {
          onDone?.();
          latestOnSuccessShown.current();
        }, SUCCESS_DURATION_MS);
      }
    };

    return {
      setState,
      setLoadingNote,
      setNotice: (text) => setNotice(text ? { text } : undefined),
      setError(text, durationMs) {
        if (text) setErrorText(text);
        setState(FooterState.ERROR);
        if (durationMs) timer.current = setTimeout(() => setState(FooterState.INITIAL), durationMs);
      },
      reset() {
        setErrorText(undefined);
        setState(FooterState.INITIAL);
      },
    };
  }, []);

  return { state, errorText: errorText ?? t('error_occurred'), loadingNote, notice };
}
