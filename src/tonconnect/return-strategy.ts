import { isClosingSheets } from '@/navigation/closeOtherTransactions';
import { DeeplinkOrigin } from '@/navigation/links';
import { links } from '@/platform/system/links';
import { minimizer } from '@/platform/system/minimizer';

// Where the user goes once a request has been answered. A link sets it, and the next answer consumes it.

/** A request that comes later isn't the one that the link was for. */
const LIFETIME_MS = 60_000;

interface WayBack {
  origin: DeeplinkOrigin;
  /** "back", "none", or a URL. */
  strategy: string;
  setAt: number;
}

let wayBack: WayBack | null = null;

export function setReturn(origin: DeeplinkOrigin, strategy = ''): void {
  wayBack = { origin, strategy: strategy || 'back', setAt: Date.now() };
}

/** For a link that leads to something else: the way back of what it closes goes too. */
export function forgetReturn(): void {
  wayBack = null;
}

/**
 * Returns the user to the app whose link brought them here, once that app has its answer. Call it when there is one, with
 * the time at which the request came.
 */
export async function redirectIfNeeded(delivery: Promise<boolean>, askedAt: number): Promise<void> {
  // This is the answer of a sheet that makes room: the way back belongs to the request that follows it.
  if (isClosingSheets()) return;

  const taken = wayBack;
  forgetReturn();
  if (taken?.origin !== DeeplinkOrigin.DEEPLINK || askedAt - taken.setAt > LIFETIME_MS) return;
  const answeredAt = Date.now();
  // The delivery can take minutes, or hours if the phone is put away. By then its user has gone on, maybe by a newer link.
  if (!(await delivery) || wayBack || Date.now() - answeredAt > LIFETIME_MS) return;
  if (taken.strategy === 'back') minimizer.goBack();
  else if (taken.strategy !== 'none') links.open(taken.strategy).catch(() => {});
}
