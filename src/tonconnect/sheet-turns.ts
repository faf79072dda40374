import { closeOtherTransactions } from './return-strategy';

// Requests of apps can come together, and the user must never face two sheets. The later one closes the earlier, which
// is then answered as refused. Sign requests sort themselves out: of those being prepared, only the newest opens.

let connecting: Promise<unknown> = Promise.resolve();
let signing: Promise<unknown> = Promise.resolve();

type Open = () => boolean | Promise<boolean>;

/** Both resolve to whether the sheet opened. */
export function openConnectSheetInTurn(open: Open): Promise<boolean> {
  const opening = Promise.allSettled([connecting, signing]).then(closeOtherTransactions).then(open);
  connecting = opening;
  return opening;
}

export function openSignSheetInTurn(open: Open): Promise<boolean> {
  const opening = Promise.allSettled([connecting]).then(open);
  signing = Promise.allSettled([signing, opening]);
  return opening;
}
