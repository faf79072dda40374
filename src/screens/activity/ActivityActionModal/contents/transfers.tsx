/*
 * Holds the contents for transfers of TON, jettons and NFTs. Each gives the frame its own header
 * and leaves the rest to `TransferLines`, which draws the other party, the fee or refund and the
 * comments. Scam marks act in two ways on this path: `hideName` holds back the sender's name, and
 * `TransferLines` itself withholds the comments.
 */
import { List, TonIcon } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { isFlaggedAsScam, type TransferAction } from '@/shared/activity/action-facts';
import {
  EncryptedComment,
  EncryptedCommentLayout,
} from '@/shared/activity/EncryptedComment/EncryptedComment';
import type { ActionType } from '@/wallet/activity/types';
import { ActionModalContent, type ContentProps } from '../ActionModalContent';
import { AddressListItem, DetailLine, DetailList, ExtraListItem } from '../detail-lines';
import { getJettonHeader, NftHeader } from './headers';

export const TonTransferActionContent = (props: ContentProps<ActionType.TonTransfer>) => (
  <ActionModalContent {...props} header={<TonIcon size="large" />}>
    <TransferLines {...props} hideName={props.action.event.is_scam} />
  </ActionModalContent>
);

/**
 * Either the user's own mark or `isFlaggedAsScam` is enough to hide the sender's name.
 */
export const JettonTransferActionContent = (props: ContentProps<ActionType.JettonTransfer>) => (
  <ActionModalContent {...props} {...getJettonHeader(props.action)}>
    <TransferLines {...props} hideName={props.isInLocalScam || isFlaggedAsScam(props.action)} />
  </ActionModalContent>
);

export const NftItemTransferActionContent = (props: ContentProps<ActionType.NftItemTransfer>) => (
  <ActionModalContent {...props} header={<NftHeader action={props.action} />}>
    <TransferLines {...props} />
  </ActionModalContent>
);

/**
 * Spans the transfer types, so the lines may use only payload fields that they have in common.
 */
interface TransferLinesProps extends ContentProps<TransferAction['type']> {
  hideName?: boolean;
}

function TransferLines({ action, isInLocalScam, hideName }: TransferLinesProps) {
  const { sender, recipient, comment, encrypted_comment } = action.payload;
  // One mark, local or from the event, removes both the encrypted and the plain comment. A marked
  // transfer with the comment "Claim your prize" thus shows just its address lines and its fee or
  // refund.
  const showsComments = !isInLocalScam && !action.event.is_scam;

  return (
    <DetailList>
      <AddressListItem
        destination={action.destination}
        sender={sender}
        recipient={recipient}
        hideName={hideName}
      />
      <ExtraListItem extra={action.event.extra} />
      {showsComments && encrypted_comment && (
        <>
          <List.Separator />
          <EncryptedComment
            layout={EncryptedCommentLayout.LIST_ITEM}
            actionId={action.action_id}
            encryptedComment={encrypted_comment}
            sender={sender}
          />
        </>
      )}
      {showsComments && comment ? (
        <DetailLine title={t('transactionDetails.comment')} text={comment} isMultiline />
      ) : null}
    </DetailList>
  );
}
