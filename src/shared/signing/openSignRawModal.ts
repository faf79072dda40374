import { t } from '@/i18n/translator';
import { openListedSheet } from '@/navigation/navigation';
import { createOpenHere, type Open } from '@/navigation/open-requests';
import { closeAccessConfirmation } from '@/navigation/routes/open';
import { debugLog } from '@/store/debugLog';
import { showLoading, Toast } from '@/store/toast';
import { HttpError } from '@/utils/requests/http';
import { waitAtMost } from '@/utils/timing/delay';
import { findShortfall, openInsufficientFundsModal } from '@/wallet/send/funds';
import type { SignRawMessage } from '@/wallet/transactions/sign-raw';
import { vd } from '@/wallet/vd';
import type { Wallet } from '@/wallet/Wallet';
import { emulateSignRaw } from './emulateSignRaw';
import { checkMessages, getCost, type SignRawOptions, type SignRawParams } from './request';

const EMULATION_ERROR_DURATION_MS = 5000;
/** A new wallet's tokens have no names and decimals before their list has come. */
const ASSETS_TIMEOUT_MS = 4000;

let requestCount = 0;
/** Requests that have opened, or still may. */
const candidates = new Set<number>();

/** Null after a failure, which the user is told of unless they have gone on, and which doesn't stop the request. */
async function emulate(
  wallet: Wallet,
  messages: readonly SignRawMessage[],
  options: SignRawOptions,
  stay?: AbortSignal,
) {
  try {
    return await emulateSignRaw(wallet, messages, options.experimentalWithBattery, options.forceRelayerUse);
  } catch (error) {
    debugLog(error);
    if (stay?.aborted) return null;
    const response = error instanceof HttpError ? error.response : undefined;
    const reason = response?.data.error || `no response; status code: ${response?.status ?? 'none'};`;
    Toast.fail(t('sign_raw.emulation_error', { reason }), { duration: EMULATION_ERROR_DURATION_MS });
    return null;
  }
}

/**
 * Has the user confirm, sign and send messages that someone else composed. What a link, a page or an app asks for brings
 * its own `open`, and so does a press that had to wait before this call.
 *
 * After true, `onDismiss` is called exactly once, and last: `onSuccess` comes before it if anything was sent, also
 * when the sheet was closed meanwhile. It gets the failure of the last try to send, if that failed. After false neither
 * is called: the request is invalid. Of requests that are being prepared at the same time, only the newest opens.
 */
export async function openSignRawModal(
  params: SignRawParams,
  options: SignRawOptions,
  onSuccess?: (boc: string) => void,
  onDismiss?: (failure?: unknown) => void,
  open: Open = createOpenHere(),
  redirectToActivity = true,
  walletIdentifier?: string,
): Promise<boolean> {
  const wallet = walletIdentifier ? vd.wallets.get(walletIdentifier) : vd.wallet;
  if (!wallet) return false;

  const hideLoading = showLoading(open.signal);
  const request = ++requestCount;
  let hasOpened = false;
  try {
    const messages = checkMessages(wallet, params.messages);
    candidates.add(request);

    // A Ledger's transfers never go through the relay, so its own balance must cover them.
    const [emulation] = await Promise.all([
      emulate(wallet, messages, wallet.isLedger ? {} : options, open.signal),
      waitAtMost(ASSETS_TIMEOUT_MS, wallet.awaitAssets()),
    ]);
    const consequences = emulation?.emulateResult;
    const isBattery = emulation?.battery ?? false;
    const shortfall = !isBattery && (await findShortfall(wallet, getCost(messages, consequences)));

    const show = () => {
      // A link that arrives twice would leave a second sheet beneath the first, to be paid again.
      if (Math.max(...candidates) > request || options.signal?.aborted) return false;
      // Confirming would return to that screen, and take the sheet away before it has shown the outcome.
      closeAccessConfirmation();
      if (shortfall) {
        onDismiss?.();
        return openInsufficientFundsModal({ ...shortfall, walletIdentifier: wallet.identifier });
      }
      return openListedSheet('SignRaw', {
        params: { ...params, messages },
        options,
        consequences,
        isBattery,
        redirectToActivity,
        walletIdentifier: wallet.identifier,
        onSuccess,
        onDismiss,
      });
    };
    hasOpened = await open(show);
    if (!hasOpened) onDismiss?.();
    return true;
  } catch (error) {
    debugLog(error);
    Toast.fail(t('sign_raw.invalid_request'));
    return false;
  } finally {
    if (!hasOpened) candidates.delete(request);
    hideLoading();
  }
}
