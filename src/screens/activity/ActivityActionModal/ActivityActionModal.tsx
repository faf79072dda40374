/*
 * Lays out the sheet for one action: a header with a menu, a body and, for Notcoin, confetti over
 * it all. The body comes from `renderActionModalContent`, which also receives the local scam mark
 * of the action's event, unless the Notcoin flag meets a jetton transfer.
 */
import { Modal } from '@verdane/uikit';
import type { RouteProps } from '@/utils/routes';
import { isJettonTransferAction } from '@/wallet/activity/ActivityModel';
import type { ActivityAction } from '@/wallet/activity/types';
import { useIsInLocalScam } from '@/wallet/hooks/wallet-state';
import { ActionMenu } from './ActionMenu';
import { NotcoinConfetti, NotcoinTransferActionContent } from './contents/notcoin';
import { renderActionModalContent } from './renderActionModalContent';
import { getComments } from './spam-rules';

/** One action of the history in full. */
export function ActivityActionModal({ action, isNotCoin }: RouteProps<'TRANSACTION_DETAILS'>) {
  const isInLocalScam = useIsInLocalScam(action.event.event_id);
  const Body = hasTextOfAnyLength(action) ? Modal.ScrollView : Modal.Content;

  return (
    <>
      <Modal>
        <Modal.Header leftContent={<ActionMenu action={action} />} />
        <Body safeArea>
          {isNotCoin && isJettonTransferAction(action) ? (
            <NotcoinTransferActionContent action={action} />
          ) : (
            renderActionModalContent(action, isInLocalScam)
          )}
        </Body>
      </Modal>
      {isNotCoin && <NotcoinConfetti />}
    </>
  );
}

/**
 * True if a comment, an encrypted comment or a raw payload is present, since these can outgrow the
 * screen and need the scrolling body. The `in` test comes first because not each payload type has
 * a `payload` field.
 */
function hasTextOfAnyLength(action: ActivityAction) {
  const { comment, encrypted_comment } = getComments(action);
  const { payload } = action;
  return Boolean(comment || encrypted_comment || (payload && 'payload' in payload && payload.payload));
}
