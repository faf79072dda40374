import { t } from '@/i18n/translator';
import { useNavigation } from '@/navigation/useNavigation';
import { ActionListItemByType } from '@/shared/activity/rows/ActionListItemByType';
import { useTokenPrice } from '@/shared/tokens/useTokenPrice';
import { fromNano } from '@/utils/amounts/units';
import { CryptoCurrencies } from '@/utils/currencies';
import { ActionType, type ActivityAction } from '@/wallet/activity/types';
import { findToken, formatValue, getActionTitle } from './preview';

/** A row of the history, worded for what is about to happen. */
export function ActionRow({ action }: { action: ActivityAction }) {
  const nav = useNavigation();
  const { amount } = action;
  const price = useTokenPrice(
    amount?.jettonAddress ?? CryptoCurrencies.Ton,
    amount ? fromNano(amount.value, amount.decimals) : '',
  );
  const token = findToken(action);
  // Empty, not absent: the row would show the event's time.
  const fiat = amount && price.fiat > 0 ? price.formatted.totalFiat : '';

  return (
    <ActionListItemByType
      action={action}
      title={getActionTitle(action)}
      subtitle={action.destination === 'in' ? t('confirmSendModal.to_your_address') : undefined}
      value={formatValue(action)}
      subvalue={action.type === ActionType.JettonSwap ? undefined : fiat}
      disableNftPreview
      disablePressable={!token}
      onPress={token && (() => nav.navigate('TokenDetails', token))}
    />
  );
}
