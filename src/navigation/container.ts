import {
  createNavigationContainerRef,
  type NavigationAction,
  type NavigationState,
  type ParamListBase,
  type PartialState,
} from '@react-navigation/native';
import type { Levels } from './actions';

/** The app's one navigation container. */
export const navigationRef = createNavigationContainerRef<ParamListBase>();

/** The deepest focused route; null as long as no screen is there. */
export function getCurrentRoute() {
  return (navigationRef.isReady() && navigationRef.getCurrentRoute()) || null;
}

export function getCurrentRouteName(): string | null {
  return getCurrentRoute()?.name ?? null;
}

function findFocusedLevels(state: NavigationState | PartialState<NavigationState> | undefined): Levels {
  // A navigator that has not been drawn since its route was added doesn't know its routes yet.
  if (!state?.routeNames || state.index === undefined) {
    return [];
  }
  const { routeNames, index, routes } = state;
  return [...findFocusedLevels(routes[index]?.state), { routeNames, index }];
}

/** Dispatches from the focused screen; without a container nothing happens. */
export function dispatchFromFocus(createAction: (levels: Levels) => NavigationAction): void {
  if (navigationRef.isReady()) {
    navigationRef.dispatch(createAction(findFocusedLevels(navigationRef.getRootState())));
  }
}
