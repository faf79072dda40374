import { closeOtherTransactions } from './return-strategy';

// Requests of apps can come together, and the user must never face two sheets. The later one closes the earlier, which
// is then answered as refused. Sign requests sort themselves out: of those being prepared, only the newest opens.

let connecting: Promise<unknown> = Promise.resolve();
let signing: Promise<unknown> = Promise.resolve();

type Open = () => boolean | Promise<boolean>;

/** Both resolve to whether the sheet opened. With an aborted `signal` it doesn't, and closes no other. */
export function openConnectSheetInTurn(open: Open, signal?: AbortSignal): Promise<boolean> {
  const opening = Promise.allSettled([connecting, signing]).then(async () => {
    if (!signal?.aborted) await closeOtherTransactions();
    return !signal?.aborted && open();
  });
  connecting = opening;
  return opening;
}

export function openSignSheetInTurn(open: Open, signal?: AbortSignal): Promise<boolean> {
  const opening = Promise.allSettled([connecting]).then(() => !signal?.aborted && open());
  signing = Promise.allSettled([signing, opening]);
  return opening;
}
