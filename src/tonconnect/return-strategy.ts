import { isSheetShowing } from '@/navigation/container';
import { goBack } from '@/navigation/helpers';
import { DeeplinkOrigin } from '@/navigation/links';
import { closeAccessConfirmation } from '@/navigation/routes/open';
import { links } from '@/platform/system/links';
import { minimizer } from '@/platform/system/minimizer';
import { delay } from '@/utils/timing/delay';

// Where the user goes once a request has been answered. A link sets it, and the next answer consumes it.

const SHEET_CLOSING_MS = 1000;

let origin: DeeplinkOrigin | null = null;
/** "back", "none", or a URL. */
let returnStrategy = 'back';
let closingSheets = 0;

export function setOrigin(next?: DeeplinkOrigin | null): void {
  origin = next ?? null;
}

export function setReturnStrategy(strategy?: string | null): void {
  if (strategy) returnStrategy = strategy;
}

/** For a link that leads to something else: the way back of what it closes goes too. */
export function forgetReturn(): void {
  origin = null;
  returnStrategy = 'back';
}

/** Returns the user to the app whose link brought them here, once that app has its answer. Call it when there is one. */
export async function redirectIfNeeded(delivery: Promise<boolean>): Promise<void> {
  // This is the answer of a sheet that makes room: the way back belongs to the request that follows it.
  if (closingSheets > 0) return;

  const isFromApp = origin === DeeplinkOrigin.DEEPLINK;
  const strategy = returnStrategy;
  forgetReturn();
  // The delivery can take minutes, and a newer link may have brought the user to another request meanwhile.
  if (!isFromApp || !(await delivery) || origin) return;
  if (strategy === 'back') minimizer.goBack();
  else if (strategy !== 'none') links.open(strategy).catch(() => {});
}

/** Closes the open sheets, which answer their own requests, so that requests don't stack. */
export async function closeOtherTransactions(): Promise<void> {
  // The passcode screen would hide the sheet that asked for it.
  closeAccessConfirmation();
  // A sheet may have opened another above itself, such as the choice of a wallet.
  while (isSheetShowing()) {
    closingSheets += 1;
    goBack();
    await delay(SHEET_CLOSING_MS);
    closingSheets -= 1;
  }
}
