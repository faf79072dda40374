import { NavigationRouteContext } from '@react-navigation/native';
import { useCallback, useContext } from 'react';
import { delay } from '@/utils/timing/delay';
import { vd } from '@/wallet/vd';
import { SheetsRouteName } from './actions';
import { closeSheets } from './closeSheets';
import { getCurrentRoute, navigationRef } from './container';
import { AppStackRouteNames } from './routes/names';

// A link, a page or an app may have to wait before it can open something. Its user may have gone on by then.

/**
 * Shows what was asked for, in the place of any open sheet. Resolves to false, with nothing shown, when the user has gone
 * on since it was asked for, or `show` returns false.
 */
export interface Open {
  (show: () => unknown): Promise<boolean>;
  /** Aborts when the user goes on. */
  signal?: AbortSignal;
}

/** Long enough to reach the X of the browser. */
const PAUSE_MS = 3000;

/** A tab that is shown anew finds its first screen only then. */
const LEADING_MS = 1000;

/** They make room for what is asked for: closing them, the user doesn't go on. */
const passingRoutes: string[] = [
  SheetsRouteName,
  AppStackRouteNames.ScanQR,
  AppStackRouteNames.AccessConfirmation,
];

/** One place of the user's, until they go on: nothing asked for there opens elsewhere. */
let stay = { controller: new AbortController(), place: '', passing: [] as string[], isOnPage: false };
stay.controller.abort();

let isLedUntil = 0;

/** Sheets and pages that close by themselves. Whatever lies beneath them counts as in view. */
const leaving = new Set<string>();
/** What has opened by an `Open`. */
const opened = new Set<string>();
/** Closed by its user, it holds back what pages ask next. */
let openedByPage: { key: string; closedAt?: number } | undefined;

interface Route {
  key?: string;
  state?: { index?: number; routes: Route[] };
}

const listRoutes = () => (navigationRef.isReady() && navigationRef.getRootState()?.routes) || [];

/** The way from a route down to the screen that it shows. */
function findPath({ key, state }: Route): string {
  const { routes = [], index = -1 } = state ?? {};
  const route = routes.at(index);
  return `${key}/${route ? findPath(route) : ''}`;
}

/** The wallet and the screen in view. */
function findPlace(passing: readonly string[] = []): string {
  const top = listRoutes().findLast(({ key }) => !leaving.has(key) && !passing.includes(key));
  return `${vd.wallet?.identifier}/${top ? findPath(top) : ''}`;
}

/** What is in view now is the place of the stay from here on. */
function settle(): void {
  stay.passing = listRoutes().flatMap(({ key, name }) => (passingRoutes.includes(name) ? [key] : []));
  stay.place = findPlace(stay.passing);
}

function look(): void {
  const place = findPlace(stay.passing);
  // A page is left also where the wallet leads away from it.
  if (performance.now() < isLedUntil && !stay.isOnPage) settle();
  // A navigator that has only now been drawn leads further down the same way.
  else if (place.startsWith(stay.place)) stay.place = place;
  else stay.controller.abort();

  const isOpen = ({ key }: { key: string }) => key === openedByPage?.key && !leaving.has(key);
  if (openedByPage && !listRoutes().some(isOpen)) openedByPage.closedAt ??= performance.now();
}
navigationRef.addListener('state', look);

/** For where the wallet leads by itself: its user hasn't gone on. */
export function leadUser(show: () => void): void {
  look();
  isLedUntil = performance.now() + LEADING_MS;
  show();
}

/** For a step that is a screen to its user, but no route. */
export function goOn(): void {
  stay.controller.abort();
}

/** For a web view that has gone on to another site. */
export function leavePage(): void {
  if (stay.isOnPage) goOn();
}

let turn: Promise<unknown> = Promise.resolve();

/** Requests can come together, and the user must never face two sheets: the later one closes the earlier. */
function openInTurn(show: () => unknown, mayOpen: () => boolean, isFromPage: boolean): Promise<boolean> {
  const opening = turn.then(async () => {
    if (mayOpen()) await closeSheets(mayOpen);
    if (!mayOpen() || show() === false) return false;
    goOn();
    const key = getCurrentRoute()?.key ?? '';
    opened.add(key);
    // The send screen shows the next payment where it has just shown the last one's success.
    leaving.delete(key);
    if (isFromPage) openedByPage = { key };
    return true;
  });
  turn = opening.catch(() => {});
  return opening;
}

/** For apps elsewhere: whoever pays from a computer may look around in the wallet meanwhile. */
export const openAnyway: Open = (show) => openInTurn(show, () => true, false);

/** For what is asked for now. */
export function createOpen(isFromPage = false): Open & { signal: AbortSignal } {
  look();
  if (stay.controller.signal.aborted) {
    stay = { ...stay, controller: new AbortController(), isOnPage: isFromPage };
    settle();
  }
  const { signal } = stay.controller;
  const mayOpen = () => {
    look();
    return !signal.aborted;
  };

  const open = async (show: () => unknown) => {
    const closedAt = openedByPage?.closedAt;
    if (isFromPage && closedAt !== undefined) {
      // A page that asks again as soon as it is refused would hold its user.
      const goingOn = new Promise((resolve) => signal.addEventListener('abort', resolve));
      await Promise.race([delay(closedAt + PAUSE_MS - performance.now()), goingOn]);
    }
    return openInTurn(show, mayOpen, isFromPage);
  };
  return Object.assign(open, { signal });
}

/** Whoever follows a link has gone on from all that was asked for before. */
export function createLinkOpen(isFromPage: boolean) {
  goOn();
  return createOpen(isFromPage);
}

const useRouteKey = () => useContext(NavigationRouteContext)?.key ?? '';

/** For the screen of a web view: what its page asks for now opens by the result. Null while something lies over it. */
export function usePageOpen(): () => Open | null {
  const key = useRouteKey();
  return () => (findPlace().endsWith(`${key}/`) ? createOpen(true) : null);
}

/** Whether a link, a page or an app has opened what is in view. */
export function isAskedFor(): boolean {
  // The whole way: a navigator that has just been opened has no screen yet.
  return findPlace()
    .split('/')
    .some((key) => opened.has(key));
}

/** For the sheet or page around, once it only has to close: what lies beneath it may ask again. */
export function useLeave() {
  const key = useRouteKey();
  return useCallback(
    (hasSucceeded: boolean) => {
      look();
      leaving.add(key);
      settle();
      if (hasSucceeded && key === openedByPage?.key) openedByPage = undefined;
      look();
    },
    [key],
  );
}
