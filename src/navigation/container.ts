import {
  createNavigationContainerRef,
  type NavigationAction,
  type NavigationState,
  type ParamListBase,
  type PartialState,
} from '@react-navigation/native';
import { type Levels, SheetsRouteName } from './actions';
import { AppStackRouteNames } from './routes/names';

/** About as long as a sheet takes to cover the screen. */
const SHEET_ARRIVAL_MS = 300;

/** The app's one navigation container. */
export const navigationRef = createNavigationContainerRef<ParamListBase>();

const stateListeners: (() => void)[] = [];

/**
 * For as long as the script runs. Android may end the activity meanwhile, and with it the container and whatever was added
 * to that by `navigationRef.addListener`.
 */
export function listenToState(listener: () => void): void {
  stateListeners.push(listener);
}

/** The container's `onStateChange`. */
export function handleStateChange(): void {
  for (const listener of stateListeners) listener();
}

/** The pages and sheets above the main stack, which is the first; the top one last. */
export const listRoutes = () => (navigationRef.isReady() && navigationRef.getRootState()?.routes) || [];

/** The deepest focused route; null as long as no screen is there. */
export function getCurrentRoute() {
  return (navigationRef.isReady() && navigationRef.getCurrentRoute()) || null;
}

export function getCurrentRouteName(): string | null {
  return getCurrentRoute()?.name ?? null;
}

/** Whether a request for the passcode is in view. The app's lock is another route. */
export const isPromptShowing = () => getCurrentRouteName() === AppStackRouteNames.AccessConfirmation;

export function isSheetShowing(): boolean {
  const name = getCurrentRouteName();
  return name === SheetsRouteName || name === 'ModalContainer';
}

export function getShowingSheetPath(): string | null {
  const route = getCurrentRoute();
  return route?.name === SheetsRouteName && route.params && 'path' in route.params
    ? String(route.params.path)
    : null;
}

/** Whether a sheet has only just been opened: a tap can't have been meant for it yet. */
export function isSheetArriving(): boolean {
  const route = getCurrentRoute();
  if (route?.name !== SheetsRouteName || !route.params || !('openedAt' in route.params)) return false;
  return performance.now() - Number(route.params.openedAt) < SHEET_ARRIVAL_MS;
}

function findFocusedLevels(state: NavigationState | PartialState<NavigationState> | undefined): Levels {
  // A navigator that has not been drawn since its route was added doesn't know its routes yet.
  if (!state?.routeNames || state.index === undefined) {
    return [];
  }
  const { routeNames, index, routes } = state;
  return [...findFocusedLevels(routes[index]?.state), { routeNames, index }];
}

/** Dispatches from the focused screen; false while there is no container to take the action. */
export function dispatchFromFocus(createAction: (levels: Levels) => NavigationAction): boolean {
  if (!navigationRef.isReady()) return false;
  navigationRef.dispatch(createAction(findFocusedLevels(navigationRef.getRootState())));
  return true;
}
