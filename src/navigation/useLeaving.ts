import { findFocusedRoute, useRoute } from '@react-navigation/native';
import { useEffect, useSyncExternalStore } from 'react';
import { SheetsRouteName } from './actions';
import { navigationRef } from './container';

const subscribe = (onChange: () => void) => navigationRef.addListener('state', onChange);

/** The route in view; a sheet lets see what is beneath it. */
function findRouteInView() {
  const state = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  if (!state) return undefined;
  const routes = state.routes.filter(({ name }) => name !== SheetsRouteName);
  return findFocusedRoute({ ...state, routes, index: routes.length - 1 });
}

/** Calls `onLeave` when the user leaves the calling screen. A sheet above it doesn't count; another callback does. */
export function useLeaving(onLeave: () => void): void {
  const { key } = useRoute();
  const isInView = useSyncExternalStore(subscribe, () => findRouteInView()?.key === key);
  useEffect(() => (isInView ? onLeave : undefined), [isInView, onLeave]);
}
