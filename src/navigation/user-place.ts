import { vd } from '@/wallet/vd';
import { SheetsRouteName } from './actions';
import { isLeaving, startLeaving } from './closeOtherTransactions';
import { isPromptShowing, listenToState, listRoutes } from './container';
import { AppStackRouteNames } from './routes/names';

// Whether the user has gone on since something was asked for. Their place is the wallet and the screen in view. What they
// do themselves ends the stay there; what the wallet closes or opens by itself takes the stay along.

/** A tab that is shown anew finds its first screen only then. */
const LEADING_MS = 1000;

/** Where something was asked for: in a page, by a link or an app, or with a press in the wallet itself. */
type Origin = 'page' | 'outside' | 'wallet';

const { ScanQR, AccessConfirmation } = AppStackRouteNames;

/**
 * They make room for what is asked for: closing them, the user doesn't go on. A page asks only where it is in view, and
 * whoever closes the sheet in which they have pressed no longer wants what they pressed for.
 */
const passingRoutes: Record<Origin, string[]> = {
  page: [],
  outside: [SheetsRouteName, ScanQR, AccessConfirmation],
  wallet: [AccessConfirmation],
};

interface Stay {
  origin: Origin;
  controller: AbortController;
  passing: string[];
  place: string;
}

/** At most one for each origin. */
let stays: Stay[] = [];

let isLedUntil = 0;

interface Route {
  key?: string;
  state?: { index?: number; routes: Route[] };
}

/** The way from a route down to the screen that it shows. */
function findPath({ key, state }: Route): string {
  const { routes = [], index = -1 } = state ?? {};
  const route = routes.at(index);
  return `${key}/${route ? findPath(route) : ''}`;
}

/** The wallet and the screen in view. Whatever lies beneath what closes by itself counts as in view. */
export function findPlace(passing: readonly string[] = []): string {
  const top = listRoutes().findLast(({ key }) => !isLeaving(key) && !passing.includes(key));
  return `${vd.wallet?.identifier}/${top ? findPath(top) : ''}`;
}

/** What is in view now is the place of the stay from here on. */
function settle(stay: Stay, names = passingRoutes[stay.origin]): void {
  const passing = listRoutes().filter(({ name }) => names.includes(name));
  stay.passing = passing.map(({ key }) => key);
  stay.place = findPlace(stay.passing);
}

function look(): void {
  for (const stay of stays) {
    const place = findPlace(stay.passing);
    // A page is left also where the wallet leads away from it.
    if (performance.now() < isLedUntil && stay.origin !== 'page') settle(stay, passingRoutes.outside);
    // A navigator that has only now been drawn leads further down the same way.
    else if (place.startsWith(stay.place)) stay.place = place;
    // What a press has begun may need the passcode.
    else if (stay.origin !== 'wallet' || !isPromptShowing()) stay.controller.abort();
  }
  stays = stays.filter(({ controller }) => !controller.signal.aborted);
}
listenToState(look);

/** The signal aborts when the user goes on from here. */
export function stayHere(origin: Origin): AbortSignal {
  look();
  let stay = stays.find((other) => other.origin === origin);
  if (!stay) {
    stay = { origin, controller: new AbortController(), passing: [], place: '' };
    settle(stay);
    stays.push(stay);
  }
  return stay.controller.signal;
}

/** For the signal of a stay, up to this very moment. */
export function hasGoneOn(signal?: AbortSignal): boolean {
  look();
  return signal?.aborted ?? false;
}

/** For a step that is a screen to its user, but no route. */
export function goOn(): void {
  for (const { controller } of stays) controller.abort();
  stays = [];
}

/** For a web view that has gone on to another site. */
export function leavePage(): void {
  for (const { origin, controller } of stays) if (origin === 'page') controller.abort();
}

/** For where the wallet leads by itself: its user hasn't gone on. */
export function leadUser(show: () => void): void {
  look();
  isLedUntil = performance.now() + LEADING_MS;
  show();
}

/** For a sheet or screen that closes by itself from now on: its user hasn't gone on either. */
export function letClose(key: string): void {
  look();
  startLeaving(key);
  for (const stay of stays) settle(stay);
}
