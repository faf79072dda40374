import type { RefObject } from 'react';
import { t } from '@/i18n/translator';
import { appState } from '@/platform/system/app-state';
import { debugLog } from '@/store/debugLog';
import { Toast } from '@/store/toast';
import { UnlockVaultError } from '@/store/wallet/unlock';
import { CanceledActionError, DismissedActionError } from '@/utils/requests/cancellation-errors';
import { HttpError } from '@/utils/requests/http';
import { describeNews, getNews, SendError, type SendNews, UnknownOutcomeError } from '@/wallet/send/errors';
import { getAccountKey } from '@/wallet/send/outgoing';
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

type Account = string | undefined;

/**
 * For a sheet that was closed before: a sentence that stays, and once more before the next transfer. `newer` are the
 * accounts of the tries that were confirmed since.
 */
function tellOutside(wallet: Wallet | undefined, outcome: SendNews, newer: readonly Account[]) {
  const told = wallet && readNews(wallet)?.news;
  // A failed try settles nothing that may have gone through before, or has gone through meanwhile.
  const latest = (outcome === 'unpaid' && told) || outcome;
  const isUnpaid = latest === 'unpaid';
  // The sentence names no wallet: "Nothing was sent" would seem to speak of the newer try.
  const news = isUnpaid && newer.length > 0 ? 'unknown' : latest;
  const show = news === 'paid' ? Toast.success : Toast.fail;
  show(describeNews(news), { duration: -1 });
  // Either would refuse a newer try of the account: news that its user has read, or those of an older transfer.
  if (!wallet || latest === told || (latest !== 'unknown' && newer.includes(getAccountKey(wallet)))) return;
  void tellOnNextConfirm(wallet, latest);
}

interface Try {
  wallet?: Wallet;
  /** The news from before it. */
  seen?: ReturnType<typeof readNews>;
  /** The accounts of newer ones that may be paid, or were. */
  newer: readonly Account[];
}

function showFailure(footer: ActionFooterRef | null, error: unknown, { wallet, seen, newer }: Try) {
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
    const news = getNews(error);
    if (news) return tellOutside(wallet, news, newer);
    // Any other words would seem to speak of the newer try, too.
    const isMistakable = newer.length > 0 && error instanceof SendError;
    return isMistakable ? tellOutside(undefined, 'unknown', newer) : Toast.fail(text);
  }

  // After an unknown outcome a second try might pay twice. A failed request, though, has sent nothing.
  const isRetryable =
    error instanceof HttpError || (error instanceof SendError && !(error instanceof UnknownOutcomeError));
  footer.setError(text, isRetryable ? RETRYABLE_ERROR_DURATION_MS : undefined);
}

/** Those that may be paid, or were, in the order in which they were confirmed. */
const tries = new Set<{ account: Account }>();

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
  const own = { account: wallet && getAccountKey(wallet) };
  tries.add(own);
  // What an older one has left there would seem to speak of this one.
  Toast.hide();
  const findNewer = () => [...tries].slice([...tries].indexOf(own) + 1).map(({ account }) => account);
  try {
    await task();
  } catch (error) {
    const newer = findNewer();
    if (!(error instanceof UnknownOutcomeError)) tries.delete(own);
    showFailure(footerRef.current, error, { wallet, seen, newer });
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
    tellOutside(wallet, 'paid', findNewer());
    reloadActivity();
  }
  return true;
}
