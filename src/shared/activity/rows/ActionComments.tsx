/*
 * Puts a transfer's plain comment and its encrypted one under the row, each only if present. The
 * encrypted one gets the action id and the sender, which its decryption needs.
 */
import { ListItemContentText } from '@verdane/uikit';
import type { TransferAction } from '../action-facts';
import {
  EncryptedComment,
  EncryptedCommentLayout,
  type EncryptedCommentProps,
} from '../EncryptedComment/EncryptedComment';

/** The bubbles under a transfer's row. */
export function ActionComments({ action }: { action: TransferAction }) {
  const { comment, encrypted_comment, sender } = action.payload;
  // A comment of nothing but spaces is trimmed to an empty text and leaves no bubble.
  const text = comment?.trim();
  return (
    <>
      {text ? <ListItemContentText text={text} /> : null}
      {encrypted_comment && (
        <ListItemEncryptedComment
          actionId={action.action_id}
          encryptedComment={encrypted_comment}
          sender={sender}
        />
      )}
    </>
  );
}

export const ListItemEncryptedComment = (props: Omit<EncryptedCommentProps, 'layout'>) => (
  <EncryptedComment {...props} layout={EncryptedCommentLayout.BUBBLE} />
);
