import { NavigationRouteContext } from '@react-navigation/native';
import { useCallback, useContext } from 'react';
import { delay } from '@/utils/timing/delay';
import { closeOtherTransactions, leaving } from './closeOtherTransactions';
import { getCurrentRoute, listenToState, listRoutes } from './container';
import { findPlace, goOn, hasGoneOn, startLeaving, stayHere } from './user-place';

// What links, pages and apps ask for opens in turn, and only where its user still is. They may have to wait before.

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

/** The routes of what has opened by an `Open`, by their keys. */
const opened = new Set<string>();

/** What a page or an app has asked for last. Once refused, it holds back what they ask next. */
let latest: { key: string; refusedAt?: number } | undefined;

/** For a sheet that begins to close. Unless it has succeeded, its request is refused. */
export function noteClosing(key: string): void {
  if (key === latest?.key) latest.refusedAt = performance.now();
}
listenToState(() => {
  if (latest && !listRoutes().some(({ key }) => key === latest?.key)) latest.refusedAt ??= performance.now();
});

/** Whoever asks again as soon as they are refused would hold their user. */
async function pause(signal?: AbortSignal): Promise<void> {
  const goingOn = new Promise((resolve) => signal?.addEventListener('abort', resolve));
  const getRest = () => (latest?.refusedAt ?? -Infinity) + PAUSE_MS - performance.now();
  while (getRest() > 0 && !signal?.aborted) await Promise.race([delay(getRest()), goingOn]);
}

let turn: Promise<unknown> = Promise.resolve();

/** Requests can come together, and the user must never face two sheets: the later one closes the earlier. */
function openInTurn(show: () => unknown, isUnasked: boolean, signal?: AbortSignal): Promise<boolean> {
  const isWanted = () => !hasGoneOn(signal);
  const opening = turn.then(async () => {
    await closeOtherTransactions(isWanted);
    if (!isWanted() || show() === false) return false;
    goOn();
    const key = getCurrentRoute()?.key ?? '';
    opened.add(key);
    // A send screen whose success was covered shows the next payment.
    leaving.delete(key);
    if (isUnasked) latest = { key };
    return true;
  });
  turn = opening.catch(() => {});
  return opening;
}

/** For apps elsewhere: whoever pays from a computer may look around in the wallet meanwhile. */
export const openAnyway: Open = async (show) => {
  await pause();
  return openInTurn(show, true);
};

/** For what is asked for now. */
export function createOpen(isFromPage = false): Open & { signal: AbortSignal } {
  const signal = stayHere(isFromPage);
  const open = async (show: () => unknown) => {
    if (isFromPage) await pause(signal);
    return openInTurn(show, isFromPage, signal);
  };
  return Object.assign(open, { signal });
}

/** Whoever follows a link has gone on from all that was asked for before. */
export function createLinkOpen(isFromPage: boolean) {
  goOn();
  return createOpen(isFromPage);
}

const useRouteKey = () => useContext(NavigationRouteContext)?.key ?? '';

/**
 * For the screen of a web view: what its page asks for now opens by the result. Null while something lies over it that
 * doesn't close by itself.
 */
export function usePageOpen(): () => Open | null {
  const key = useRouteKey();
  return () => (findPlace().endsWith(`${key}/`) ? createOpen(true) : null);
}

/** For the screen of a web view: whether nothing at all lies over it. Only there can its user have tapped a link. */
export function usePageIsBare(): () => boolean {
  const key = useRouteKey();
  return () => getCurrentRoute()?.key === key;
}

/** Whether a link, a page or an app has opened what is in view. */
export function isAskedFor(): boolean {
  // The whole way: a navigator that has just been opened has no screen yet.
  return findPlace()
    .split('/')
    .some((key) => opened.has(key));
}

/** For the sheet or screen around, once it only has to close. It is left to do so, and what lies beneath may ask again. */
export function useLeave() {
  const key = useRouteKey();
  return useCallback(
    (hasSucceeded: boolean) => {
      startLeaving(key);
      if (hasSucceeded && key === latest?.key) latest = undefined;
    },
    [key],
  );
}
