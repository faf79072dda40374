import { closeOtherTransactions } from '@/navigation/closeOtherTransactions';
import { isSheetShowing } from '@/navigation/container';
import { openRequireWalletModal } from '@/navigation/routes/open';
import { hasGoneOn } from '@/navigation/user-place';
import { forgetReturn } from '@/tonconnect/return-strategy';
import { vd } from '@/wallet/vd';
import type { MiddlewareRequest } from './createDeeplinkRouter';
import { isTonConnectLink } from './link-kinds';

/** The router's middleware: lets a link run if there is a wallet for it, and clears the way. */
export async function admitLink(next: () => unknown, request: MiddlewareRequest): Promise<unknown> {
  const { pathname } = request;
  if (pathname.startsWith('/signer/link')) return next();

  const isTonConnect = isTonConnectLink(request);
  const asksForConnection = isTonConnect && !!request.query.r;
  const wallet = isTonConnect ? vd.walletForTonConnect : vd.wallet;
  if (!wallet && !asksForConnection) return openRequireWalletModal();
  // Without a request the link leads back to the sheet that waits. Without a wallet the app still gets its refusal.
  if (isTonConnect && !(wallet && asksForConnection)) return next();
  // The signer app's answer is what the open sheet waits for: closing it would report a refusal. It may be for another
  // wallet than the current one.
  if (pathname.startsWith('/publish')) return next();
  if (vd.wallet?.isWatchOnly && !isTonConnect && !pathname.startsWith('/action')) return;

  if (isSheetShowing()) forgetReturn();
  await closeOtherTransactions(() => !hasGoneOn(request.open.signal));
  return next();
}
