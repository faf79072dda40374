import { delay } from '@/utils/timing/delay';
import { isSheetShowing } from './container';
import { goBack } from './helpers';
import { closeAccessConfirmation } from './routes/open';

const CLOSING_MS = 1000;

let closing = 0;

/** What a sheet answers meanwhile isn't its user's answer. */
export const isClosingSheets = () => closing > 0;

/** Closes the open sheets, which answer their own requests, to make room for the next as long as that is wanted. */
export async function closeSheets(isWanted = () => true): Promise<void> {
  // The passcode screen would hide the sheet that asked for it.
  closeAccessConfirmation();
  // A sheet may have opened another above itself, such as the choice of a wallet.
  while (isSheetShowing() && isWanted()) {
    closing += 1;
    goBack();
    await delay(CLOSING_MS);
    closing -= 1;
  }
}
