import { t } from '@/i18n/translator';
import { Toast } from '@/store/toast';
import { CanceledActionError } from '@/utils/requests/cancellation-errors';
import { HttpError } from '@/utils/requests/http';
import { hasPassed } from '@/wallet/proof/chain-clock';
import { CommentEncryptionError } from '@/wallet/send/errors';
import type { Wallet } from '@/wallet/Wallet';
import { requireIdleBattery } from '../battery/requireIdleBattery';
import { toAccountInfo } from './account-info';
import { canSignComment, isLoaded, lacksMemo } from './comment-rules';
import type { RecipientAccountInfo } from './types';

interface Transfer {
  address: string;
  recipientAccountInfo: RecipientAccountInfo | null;
  /** Gets the facts that the recipient step couldn't load, if they matter there. */
  setRecipientAccountInfo?(info: RecipientAccountInfo): void;
  comment: string;
  isCommentEncrypted: boolean;
  /** Of the link that asked for the transfer, in Unix seconds. */
  expiryTimestamp?: number;
}

/** The last checks before a transfer is signed. What it refuses is told in a toast, and cancels. */
export async function checkTransfer(wallet: Wallet, transfer: Transfer): Promise<void> {
  const { comment, expiryTimestamp, isCommentEncrypted } = transfer;
  if (!canSignComment(wallet, comment)) return refuse(t('send_screen_steps.comfirm.comment_ascii_text'));

  const [info] = await Promise.all([loadMemoRule(wallet, transfer), requireIdleBattery(wallet)]);
  if (expiryTimestamp && (await hasPassed(wallet.skyvane, expiryTimestamp))) {
    return refuse(t('transfer_deeplink_expired_error'));
  }
  const wouldLoseDeposit = comment.trim() === '' || isCommentEncrypted;
  if (!info) return wouldLoseDeposit ? refuse(t('error_network')) : undefined;
  if (info.memoRequired) transfer.setRecipientAccountInfo?.(info);
  if (lacksMemo(info, comment)) return refuse(t('send_screen_steps.comfirm.comment_required_text'));
  if (info.memoRequired && isCommentEncrypted) throw new CommentEncryptionError();
}

function refuse(reason: string): never {
  Toast.fail(reason);
  throw new CanceledActionError();
}

/** A link skips the recipient step, and a quick user outruns its request. Null when the indexer doesn't tell. */
async function loadMemoRule(
  { skyvane }: Wallet,
  { address, recipientAccountInfo }: Transfer,
): Promise<RecipientAccountInfo | null> {
  if (isLoaded(recipientAccountInfo)) return recipientAccountInfo;
  return skyvane.accounts.getAccount(address).then(
    (account) => toAccountInfo(account),
    (error) => (error instanceof HttpError && error.status === 404 ? {} : null),
  );
}
