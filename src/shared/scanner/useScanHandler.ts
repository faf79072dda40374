import { useFocusEffect } from '@verdane/uikit';
import { useCallback, useRef } from 'react';
import { useNavigation } from '@/navigation/useNavigation';
import { triggerNotificationSuccess } from '@/utils/phone/haptics';
import { delay } from '@/utils/timing/delay';

const REARM_DELAY_MS = 400;

type OnScan<Code> = (code: Code) => boolean | undefined | Promise<boolean | undefined>;

/**
 * The camera's `onRead`: closes the scanner once `onScan` accepts a code, else pauses before the next. Resolves with
 * whether it has closed.
 */
export function useScanHandler<Code = string>(onScan: OnScan<Code>) {
  const nav = useNavigation();
  const isShown = useRef(false);

  useFocusEffect(
    useCallback(() => {
      isShown.current = true;
      return () => {
        isShown.current = false;
      };
    }, []),
  );

  const offer = async (code: Code) => {
    try {
      return await onScan(code);
    } catch {
      // Not logged: the error may quote the code, which may be a secret.
      return false;
    }
  };

  return async (code: Code): Promise<boolean> => {
    const isAccepted = isShown.current && code && (await offer(code));
    if (!isAccepted) await delay(REARM_DELAY_MS);
    if (!isAccepted || !isShown.current) return false;
    // The code stays in view while the scanner closes.
    isShown.current = false;
    triggerNotificationSuccess();
    nav.goBack();
    return true;
  };
}
