import { useSyncExternalStore } from 'react';
import { appState } from '@/platform/system/app-state';

const startOfDay = (hours = 0) => new Date().setHours(hours, 0, 0, 0);

function subscribe(onChange: () => void) {
  let timer: ReturnType<typeof setTimeout>;
  function look() {
    clearTimeout(timer);
    timer = setTimeout(look, startOfDay(24) - Date.now());
    onChange();
  }
  look();
  // A phone that sleeps holds its timers back.
  const stopFollowing = appState.subscribe(look);
  return () => {
    clearTimeout(timer);
    stopFollowing();
  };
}

/** When this day began. For what says "Today" or the like: it is drawn anew once another day has come. */
export const useToday = () => useSyncExternalStore(subscribe, () => startOfDay());
