import type { RefObject } from 'react';
import { t } from '@/i18n/translator';
import { appState } from '@/platform/system/app-state';
import { debugLog } from '@/store/debugLog';
import { Toast } from '@/store/toast';
import { UnlockVaultError } from '@/store/wallet/unlock';
import { CanceledActionError, DismissedActionError } from '@/utils/requests/cancellation-errors';
import { HttpError } from '@/utils/requests/http';
import { describeNews, getNews, SendError, type SendNews, UnknownOutcomeError } from '@/wallet/send/errors';
import {
  forgetNews,
  forgetSeenNews,
  noteConfirm,
  readNews,
  tellOnNextConfirm,
} from '@/wallet/send/previous-send';
import { SignerError } from '@/wallet/signer/SignerError';
import type { Wallet } from '@/wallet/Wallet';
import { NFTOperationError } from './NFTOperationError';
import { type ActionFooterRef, FooterState } from './useFooterState';

const DISMISSAL_DURATION_MS = 1750;
const RETRYABLE_ERROR_DURATION_MS = 3500;

/** For a sheet that was closed before: a sentence that stays, and once more before the next transfer. */
function tellOutside(wallet: Wallet | undefined, outcome: SendNews, isOutdated = false) {
  // A failed try settles nothing that may have gone through before, or has gone through meanwhile.
  const known = outcome === 'unpaid' && wallet ? readNews(wallet)?.news : undefined;
  const latest = known ?? outcome;
  // "Nothing was sent" would seem to speak of the newer try.
  const news = latest === 'unpaid' && isOutdated ? 'unknown' : latest;
  const show = news === 'paid' ? Toast.success : Toast.fail;
  show(describeNews(news), { duration: -1 });
  if (wallet && news === outcome) void tellOnNextConfirm(wallet, news);
}

interface Try {
  wallet?: Wallet;
  /** The news from before it. */
  seen?: ReturnType<typeof readNews>;
  /** Whether a newer one is running, or has succeeded. */
  isOutdated: boolean;
}

function showFailure(footer: ActionFooterRef | null, error: unknown, { wallet, seen, isOutdated }: Try) {
  if (error instanceof CanceledActionError) return footer?.setState(FooterState.INITIAL);
  if (error instanceof DismissedActionError) return footer?.setError(undefined, DISMISSAL_DURATION_MS);
  if (error instanceof UnlockVaultError) {
    Toast.fail(error.message);
    return footer?.setState(FooterState.INITIAL);
  }

  if (wallet) forgetSeenNews(wallet, seen);
  const isWorded =
    error instanceof SendError || error instanceof NFTOperationError || error instanceof SignerError;
  if (!isWorded) debugLog(error);
  const text = (isWorded && error.message) || t('error_occurred');
  if (!footer) {
    // Any other words would seem to speak of the newer try, too.
    const news = getNews(error) ?? (isOutdated && error instanceof SendError ? 'unpaid' : undefined);
    return news ? tellOutside(wallet, news, isOutdated) : Toast.fail(text);
  }

  // After an unknown outcome a second try might pay twice. A failed request, though, has sent nothing.
  const isRetryable =
    error instanceof HttpError || (error instanceof SendError && !(error instanceof UnknownOutcomeError));
  footer.setError(text, isRetryable ? RETRYABLE_ERROR_DURATION_MS : undefined);
}

/** Those that haven't failed, in the order in which they were confirmed. Of all wallets: a sentence names none. */
const tries = new Set<symbol>();

interface Sheet {
  wallet?: Wallet;
  /** Holds nothing once the sheet has closed. */
  footerRef: RefObject<ActionFooterRef | null>;
  /** Lets the sheet close. Returns whether it is in view. */
  leave(hasSucceeded: boolean): boolean;
}

/** Runs what the user has confirmed, and tells them the outcome. Never rejects; resolves with whether it succeeded. */
export async function runTask(
  task: () => Promise<unknown>,
  { wallet, footerRef, leave }: Sheet,
): Promise<boolean> {
  const seen = wallet && noteConfirm(wallet);
  const own = Symbol();
  tries.add(own);
  // What an older one has left there would seem to speak of this one.
  Toast.hide();
  try {
    await task();
  } catch (error) {
    const isOutdated = [...tries].at(-1) !== own;
    tries.delete(own);
    showFailure(footerRef.current, error, { wallet, seen, isOutdated });
    return false;
  }

  const reloadActivity = () => wallet?.activityList.reload();
  if (footerRef.current) {
    const isInView = leave(true);
    footerRef.current.setState(FooterState.SUCCESS, reloadActivity);
    // Whoever has opened another sheet or left the app may never see it: this one closes, and the phone may end the app.
    if (wallet && isInView && appState.current !== 'background') forgetNews(wallet);
  } else {
    // Without a word the user would pay again.
    tellOutside(wallet, 'paid');
    reloadActivity();
  }
  return true;
}
