import { NavigationRouteContext } from '@react-navigation/native';
import { useCallback, useContext } from 'react';
import { delay } from '@/utils/timing/delay';
import { closeOtherTransactions, isLeaving, stopLeaving } from './closeOtherTransactions';
import { getCurrentRoute, isPromptShowing, listenToState, listRoutes } from './container';
import { findPlace, goOn, hasGoneOn, letClose, stayHere } from './user-place';

// What was asked for opens only where its user still is. That of links, pages and apps opens in turn, and may have to wait.

/**
 * Shows what was asked for. Resolves to false, with nothing shown, when the user has gone on since it was asked for, or
 * `show` returns false. What comes from outside takes the place of any open sheet.
 */
export interface Open {
  (show: () => unknown): Promise<boolean>;
  /** Aborts when the user goes on. */
  signal?: AbortSignal;
}

/** A link from outside is its user's own wish. */
type Asker = 'user' | 'page' | 'app';

/** Long enough to reach the X of the browser. */
const PAUSE_MS = 3000;

/** The routes of what has opened by an `Open`, by their keys. */
const opened = new Set<string>();

/** Those that a page or an app has asked for, until their user has answered. */
const unanswered = new Set<string>();
let refusedAt = -Infinity;

/** For what closes. Unless it has succeeded, its request is refused. */
export function noteClosing(key: string): void {
  if (unanswered.delete(key)) refusedAt = performance.now();
}
listenToState(() => {
  const keys = listRoutes().map((route) => route.key);
  for (const key of unanswered) if (!keys.includes(key)) noteClosing(key);
});

/** Whoever asks again as soon as they are refused would hold their user. */
async function pause(signal?: AbortSignal): Promise<void> {
  while (performance.now() < refusedAt + PAUSE_MS && !signal?.aborted) await delay(50);
}

let turn: Promise<unknown> = Promise.resolve();

/** Requests can come together, and the user must never face two sheets: the later one closes the earlier. */
function openInTurn(show: () => unknown, asker: Asker, signal?: AbortSignal): Promise<boolean> {
  const isWanted = () => !hasGoneOn(signal);
  // What should have closed, and has stayed after all.
  const isCovered = () => asker === 'page' && isLeaving(getCurrentRoute()?.key ?? '');
  const opening = turn.then(async () => {
    await closeOtherTransactions(isWanted);
    if (!isWanted() || isCovered() || show() === false) return false;
    goOn();
    const key = getCurrentRoute()?.key ?? '';
    opened.add(key);
    // A send screen whose success was covered shows the next payment.
    stopLeaving(key);
    if (asker !== 'user') unanswered.add(key);
    return true;
  });
  turn = opening.catch(() => {});
  return opening;
}

/** For apps elsewhere: whoever pays from a computer may look around in the wallet meanwhile. */
export const openAnyway: Open = async (show) => {
  await pause();
  return openInTurn(show, 'app');
};

/** For what a link, a page or an app asks for now. A press in the wallet takes `createOpenHere`. */
export function createOpen(isFromPage = false): Open & { signal: AbortSignal } {
  const signal = stayHere(isFromPage ? 'page' : 'outside');
  const open = async (show: () => unknown) => {
    if (isFromPage) await pause(signal);
    return openInTurn(show, isFromPage ? 'page' : 'user', signal);
  };
  return Object.assign(open, { signal });
}

/**
 * For what its user begins in the wallet itself, and what needs a while: call it with the press. It opens at once, above
 * whatever is there but a passcode prompt.
 */
export function createOpenHere(): Open {
  const signal = stayHere('wallet');
  const open = async (show: () => unknown) => !hasGoneOn(signal) && !isPromptShowing() && show() !== false;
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

/** For a page: whether nothing at all lies over it. Only there does its user tap links, or expect a passcode prompt. */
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

/**
 * For what only has to close now. It is left to do so, and what lies beneath may ask again. Returns whether it is in view:
 * its user may have opened something above it.
 */
export function leave(key: string, hasSucceeded: boolean): boolean {
  const isInView = findPlace().split('/').includes(key);
  letClose(key);
  if (hasSucceeded && unanswered.delete(key)) refusedAt = -Infinity;
  return isInView;
}

/** `leave` for the sheet or screen around. */
export function useLeave() {
  const key = useRouteKey();
  return useCallback((hasSucceeded: boolean) => leave(key, hasSucceeded), [key]);
}
