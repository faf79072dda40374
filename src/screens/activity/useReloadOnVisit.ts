import { useFocusEffect } from '@verdane/uikit';
import { useCallback } from 'react';
import { appState } from '@/platform/system/app-state';
import type { ActivityList } from '@/wallet/activity/ActivityList';

/** Loads a history anew whose last load failed: the wallet's own tries may end before an outage does. */
export function useReloadOnVisit(history?: ActivityList) {
  const visit = useCallback(() => {
    const look = () => {
      // A load that is under way has cleared the error.
      if (history?.state.data.error) void history.load();
    };
    look();
    return appState.subscribe((state) => state === 'active' && look());
  }, [history]);
  useFocusEffect(visit);
}
