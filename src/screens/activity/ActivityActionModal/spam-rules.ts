import { isFlaggedAsScam, type TransferAction } from '@/shared/activity/action-facts';
import { BigNumber } from '@/utils/amounts/amount';
import { ActionType, type ActivityAction } from '@/wallet/activity/types';
import { config } from '@/wallet/config/config';

/** What the user has done with an action. */
export interface SpamState {
  /** True: reported as spam. False: said to be none. Undefined: neither. */
  mark?: boolean;
  decryptedComment?: string;
}

export function getComments({
  type,
  payload,
}: ActivityAction): Pick<TransferAction['payload'], 'comment' | 'encrypted_comment'> {
  const isTransfer =
    type === ActionType.TonTransfer ||
    type === ActionType.JettonTransfer ||
    type === ActionType.NftItemTransfer;
  return isTransfer ? payload : {};
}

/** The menu's entry: for what came in with a comment that the user can read. */
export function canChangeSpamMark(action: ActivityAction, { decryptedComment }: SpamState) {
  const { comment, encrypted_comment } = getComments(action);
  const isReadable = encrypted_comment ? decryptedComment !== undefined : Boolean(comment);
  return action.destination === 'in' && !action.event.is_scam && isReadable;
}

/** The footer's buttons: for dust with a comment, until the user has answered. */
export function shouldAskAboutSpam(action: ActivityAction, state: SpamState, valueInTon: number) {
  return (
    action.destination === 'in' &&
    state.mark === undefined &&
    !isFlaggedAsScam(action) &&
    (state.decryptedComment !== undefined || Boolean(getComments(action).comment)) &&
    new BigNumber(valueInTon).isLessThan(config.get('reportAmount'))
  );
}
