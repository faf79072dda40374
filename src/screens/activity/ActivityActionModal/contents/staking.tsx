/*
 * Holds the contents for the stages of staking: a deposit, a withdrawal and the request for one.
 * They share the pool's icon as header and the fee or refund line, and differ in which way the
 * pool stands to the user. The request alone has a line of its own for the amount.
 */
import { Text } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { useFormatActionAmount } from '@/shared/activity/useFormatActionAmount';
import { useHideableFormatter } from '@/shared/privacy/useHideableFormatter';
import type { ActionAmount, ActionType } from '@/wallet/activity/types';
import { ActionModalContent, type ContentProps } from '../ActionModalContent';
import { AddressListItem, DetailLine, DetailList, ExtraListItem } from '../detail-lines';
import { useWorth } from '../useWorth';
import { StakingIcon } from './headers';

/**
 * The pool receives the money here, so it is the recipient of an "out" action.
 */
export const DepositStakeActionContent = ({ action }: ContentProps<ActionType.DepositStake>) => (
  <ActionModalContent
    action={action}
    header={<StakingIcon implementation={action.payload.implementation} />}
    label={t('activityActionModal.deposit')}
  >
    <DetailList>
      <AddressListItem destination="out" recipient={action.payload.pool} />
      <ExtraListItem extra={action.event.extra} />
    </DetailList>
  </ActionModalContent>
);

/**
 * The pool pays out here, so it is the sender of an "in" action. Its name is held back if the
 * event is marked as scam, and its address stays.
 */
export const WithdrawStakeActionContent = ({ action }: ContentProps<ActionType.WithdrawStake>) => (
  <ActionModalContent
    action={action}
    header={<StakingIcon implementation={action.payload.implementation} />}
    label={t('activityActionModal.withdraw')}
  >
    <DetailList>
      <AddressListItem destination="in" sender={action.payload.pool} hideName={action.event.is_scam} />
      <ExtraListItem extra={action.event.extra} />
    </DetailList>
  </ActionModalContent>
);

/**
 * The frame is told to leave out the fiat amount, and `RequestedAmountLine` gives the requested
 * sum with its worth instead. Without an `amount` on the action that line is skipped.
 */
export const WithdrawStakeRequestActionContent = ({
  action,
}: ContentProps<ActionType.WithdrawStakeRequest>) => (
  <ActionModalContent
    action={action}
    header={<StakingIcon implementation={action.payload.implementation} />}
    title={t('activityActionModal.withdrawal_request')}
    shouldShowFiatAmount={false}
  >
    <DetailList>
      <AddressListItem destination="in" sender={action.payload.pool} hideName={action.event.is_scam} />
      {action.amount && <RequestedAmountLine amount={action.amount} />}
      <ExtraListItem extra={action.event.extra} />
    </DetailList>
  </ActionModalContent>
);

/**
 * The child text is what the reader sees, with up to nine decimals asked for, while `text` holds
 * the unformatted value that a press copies. The formatter for the worth comes from
 * `useHideableFormatter`, so this line follows the privacy setting, unlike the fee line.
 */
function RequestedAmountLine({ amount }: { amount: ActionAmount }) {
  const formatAmount = useFormatActionAmount();
  const { format } = useHideableFormatter();
  const { inFiat, currency } = useWorth(amount);
  return (
    <DetailLine
      title={t('transactionDetails.withdraw_amount')}
      text={amount.value}
      subvalue={format(inFiat, { currency })}
    >
      <Text type="label1" textAlign="right">
        {formatAmount(amount, { formatDecimals: 9 })}
      </Text>
    </DetailLine>
  );
}
