import { delay } from '@/utils/timing/delay';
import { getCurrentRoute, isSheetShowing } from './container';
import { goBack } from './helpers';
import { closeAccessConfirmation } from './routes/open';

const CLOSING_MS = 1000;

const SLIDING_MS = 500;

/** Twice as long as a success shows and its sheet goes down. What its user has covered may stay for good. */
const LEAVING_MS = 4000;

/**
 * Sheets and screens that close by themselves, such as those that show their success: the keys of their routes, and until
 * when others wait for that.
 */
const leaving = new Map<string, number>();

export const isLeaving = (key: string) => leaving.has(key);
export const startLeaving = (key: string) => void leaving.set(key, performance.now() + LEAVING_MS);
export const stopLeaving = (key: string) => void leaving.delete(key);

let closing = 0;

/** What a sheet answers meanwhile isn't its user's answer. */
export const isClosingSheets = () => closing > 0;

async function awaitLeaving(isWanted: () => boolean): Promise<void> {
  const isLeft = () => performance.now() >= (leaving.get(getCurrentRoute()?.key ?? '') ?? 0);
  while (!isLeft() && isWanted()) {
    await delay(50);
    // The route of a screen goes before its animation, and the next payment should be seen to be another. Meanwhile what
    // lay beneath may succeed, as a payment does beneath the Ledger's sheet.
    if (isLeft()) await delay(SLIDING_MS);
  }
}

/**
 * Makes room for a request, as long as that is wanted. What closes by itself is left to do so, for a success has to be seen.
 * Other open sheets are closed, and answer their own requests.
 */
export async function closeOtherTransactions(isWanted: () => boolean): Promise<void> {
  await awaitLeaving(isWanted);
  while (isWanted()) {
    // It would hide the sheet that asked for it, and its user may open one while the sheets close.
    closeAccessConfirmation();
    // A sheet may have opened another above itself, such as the choice of a wallet.
    if (!isSheetShowing()) return;
    closing += 1;
    goBack();
    await delay(CLOSING_MS);
    closing -= 1;
    await awaitLeaving(isWanted);
  }
}
