import { isSheetShowing } from '@/navigation/container';
import { openRequireWalletModal } from '@/navigation/routes/open';
import { closeAccessConfirmation } from '@/store/wallet/unlock';
import { closeOtherTransactions, setReturnStrategy } from '@/tonconnect/return-strategy';
import { vd } from '@/wallet/vd';
import type { MiddlewareRequest } from './createDeeplinkRouter';
import { matchPath } from './matchPath';

export const TON_CONNECT_PREFIX = 'tc://';

/** The prefix alone isn't enough: "tc://transfer/…" is a transfer. */
const isTonConnectLink = ({ prefix, pathname }: MiddlewareRequest) =>
  pathname.startsWith('/ton-connect') || (prefix === TON_CONNECT_PREFIX && matchPath('/', pathname) !== null);

/** The router's middleware: lets a link run if there is a wallet for it, and clears the way. */
export async function admitLink(next: () => void, request: MiddlewareRequest): Promise<void> {
  const { pathname } = request;
  if (pathname.startsWith('/signer/link')) return next();

  const isTonConnect = isTonConnectLink(request);
  if (!vd.wallet || (isTonConnect && !vd.walletForTonConnect)) return openRequireWalletModal();
  if (vd.wallet.isWatchOnly && !isTonConnect && !pathname.startsWith('/action')) return;

  // The signer app's answer is what the open sheet waits for: closing it would report a refusal.
  if (pathname.startsWith('/publish')) return next();

  closeAccessConfirmation();
  if (isSheetShowing()) {
    setReturnStrategy('none');
    await closeOtherTransactions();
  }
  next();
}
