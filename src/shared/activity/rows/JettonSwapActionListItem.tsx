/*
 * Draws a swap of tokens as an activity row, the received amount with a plus above the sent one
 * with a minus. The two sides are read from the action, formatted, and handed to ActionListItem as
 * defaults. Beneath them comes a warning if the swap failed, otherwise the time.
 */
import { Text } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { AmountFormatter } from '@/utils/amounts/AmountFormatter';
import type { ActionType } from '@/wallet/activity/types';
import { Address } from '@/wallet/address/Address';
import { getSwapSides, isFailed } from '../action-facts';
import { useActionTime } from '../useActionTime';
import { useFormatActionAmount } from '../useFormatActionAmount';
import { ActionListItem, type ActionListItemProps, RowWarning } from './ActionListItem';

const { plus, minus } = AmountFormatter.sign;

/** Both amounts take the right column, so the time stands below them. */
export function JettonSwapActionListItem(props: ActionListItemProps<ActionType.JettonSwap>) {
  const { action } = props;
  const formatAmount = useFormatActionAmount();
  // Read even where a warning or `withoutTime` leaves it undrawn, because hooks must run in the
  // same order on every render.
  const time = useActionTime(action);
  // Either side may be absent; a bare '-' without a sign then takes its place.
  const { sent, received } = getSwapSides(action);
  // A nameless wallet goes by its short address, printed as bounceable unless `is_wallet` is true.
  const { name, address, is_wallet } = action.payload.user_wallet;

  // The spread stands after the defaults, so a caller can replace the title or icon. Children
  // written in the tag win over those in the spread, so `props.children` is drawn again inside.
  return (
    <ActionListItem
      title={t('transactions.swap')}
      subtitle={name || Address.parse(address, { bounceable: !is_wallet }).toShort()}
      iconName="ic-swap-horizontal-alternative-28"
      value={received ? formatAmount(received, { prefix: plus }) : '-'}
      subvalue={
        <Text type="label1" textAlign="right" style={wrapping}>
          {sent ? formatAmount(sent, { prefix: minus }) : '-'}
        </Text>
      }
      greenValue
      ignoreFailed
      {...props}
    >
      {isFailed(action) ? (
        <RowWarning text={t('transactions.failed_with_reason.swap_refund_no_liq')} />
      ) : (
        !props.withoutTime && (
          <Text type="body2" color="textSecondary" textAlign="right">
            {time}
          </Text>
        )
      )}
      {props.children}
    </ActionListItem>
  );
}

/** An amount wider than its row wraps. */
const wrapping = { maxWidth: '100%' } as const;
