import { useFocusEffect } from '@verdane/uikit';
import { useCallback, useRef } from 'react';
import { useNavigation } from '@/navigation/useNavigation';
import { triggerNotificationSuccess } from '@/utils/phone/haptics';
import type { Routes } from '@/utils/routes';
import { delay } from '@/utils/timing/delay';

const REARM_DELAY_MS = 400;

/** The camera's `onRead`: closes the scanner once `onScan` accepts a code, else pauses before the next. */
export function useScanHandler(onScan: Routes['ScanQR']['onScan']) {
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

  const offer = async (code: string) => {
    try {
      return await onScan(code);
    } catch {
      // Not logged: the error may quote the code, which may be a secret.
      return false;
    }
  };

  return async (code: string) => {
    const isAccepted = isShown.current && code !== '' && (await offer(code));
    if (!isAccepted) {
      await delay(REARM_DELAY_MS);
    } else if (isShown.current) {
      // The code stays in view while the scanner closes.
      isShown.current = false;
      triggerNotificationSuccess();
      nav.goBack();
    }
  };
}
