/*
 * Gathers what is needed to show and change the spam mark of an action. The mark belongs to the
 * event, while decrypted text is looked up by the action's own id. Reporting takes one of two
 * paths, depending on whether there is decrypted text.
 */
import { openSheet } from '@/navigation/navigation';
import { useDecryptedComment } from '@/store/encrypted-comments/store';
import type { ActivityAction } from '@/wallet/activity/types';
import { useWallet } from '@/wallet/hooks/WalletContext';
import { useIsInLocalScam } from '@/wallet/hooks/wallet-state';
import { useReportSpam } from '../useReportSpam';
import { getComments } from './spam-rules';

export function openReportEncryptedCommentModal(tx_hash: string, decrypted_comment: string) {
  openSheet('ReportEncryptedCommentModal', { tx_hash, decrypted_comment });
}

/** The user's own spam mark on an action's event, and the two ways to change it. */
export function useSpamMark(action: ActivityAction) {
  const eventId = action.event.event_id;
  const wallet = useWallet();
  const mark = useIsInLocalScam(eventId);
  const { comment, encrypted_comment } = getComments(action);
  const decryptedComment = useDecryptedComment(action.action_id, encrypted_comment);
  const reportSpam = useReportSpam();

  return {
    mark,
    decryptedComment,
    // Decrypted text goes to the warning sheet, which sends the report when its button is pressed;
    // other comments are reported at once. The test is against undefined, so an empty decrypted
    // text counts as decrypted too.
    report: () =>
      decryptedComment === undefined
        ? reportSpam(eventId, comment)
        : openReportEncryptedCommentModal(eventId, decryptedComment),
    markAsNotSpam: () => wallet?.localScam.remove(eventId),
  };
}
