import { useEffect } from 'react';
import { push } from '@/platform/system/push';
import type { PushData } from '@/platform/system/push/types';
import { useAppSelector } from '@/store/hooks';

async function openPush(data: PushData) {
  const { followPush } = await import('./notifications/followPush');
  followPush(data);
}

/** Follows the system's notifications that the user taps, once the app can show where they lead. */
export function useNotificationsResolver(): void {
  const isReady = useAppSelector(({ main }) => main.isMainStackInited);
  useEffect(() => {
    if (!isReady) return;
    push.takeLaunchNotification().then(
      (data) => data && openPush(data),
      () => {},
    );
    return push.subscribeToOpened(openPush);
  }, [isReady]);
}
