import { useEffect } from 'react';
import { useAppSelector } from '@/store/hooks';
import { useAppState } from '@/utils/hooks/useAppState';

/** Hears connected apps while the app is in use. The code comes after the first screen. */
export function useRemoteBridge(): void {
  const isSettled = useAppSelector(({ main }) => main.isMainStackInited);
  const isInBackground = useAppState() === 'background';

  useEffect(() => {
    if (!isSettled || isInBackground) return;
    let stop: (() => void) | undefined;
    let isOver = false;
    void import('@/tonconnect/bridge/serveConnectedApps').then(({ serveConnectedApps }) => {
      if (!isOver) stop = serveConnectedApps();
    });
    return () => {
      isOver = true;
      stop?.();
    };
  }, [isSettled, isInBackground]);
}
