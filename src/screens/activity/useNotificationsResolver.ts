/*
 * Hands tapped push notifications to followPush once the main stack is initialised. Until then a
 * subscription only stores the tap in a ref, each one replacing the last; when the flag turns
 * true, the effect drops that subscription, opens what was stored and subscribes anew to open taps
 * at once.
 */
import { useEffect, useRef } from 'react';
import { push } from '@/platform/system/push';
import type { PushData } from '@/platform/system/push/types';
import { debugLog } from '@/store/debugLog';
import { useAppSelector } from '@/store/hooks';

function openPush(data: PushData) {
  import('./notifications/followPush').then(({ followPush }) => followPush(data)).catch(debugLog);
}

/** Follows the system's notifications that the user taps. Until the app can show where they lead, the newest waits. */
export function useNotificationsResolver(): void {
  const isReady = useAppSelector(({ main }) => main.isMainStackInited);
  const waiting = useRef<PushData>(undefined);

  useEffect(() => {
    if (!isReady) {
      return push.subscribeToOpened((data) => {
        waiting.current = data;
      });
    }
    const newest = waiting.current;
    void push
      .takeLaunchNotification()
      .catch(() => null)
      .then((launched) => {
        // A tap made while waiting came after the launch, so it wins and only one of the two
        // opens.
        const data = newest ?? launched;
        if (data) openPush(data);
      });
    return push.subscribeToOpened(openPush);
  }, [isReady]);
}
