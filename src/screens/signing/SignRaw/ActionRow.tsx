import { SText, Steezy } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { useNavigation } from '@/navigation/useNavigation';
import { hasUnverifiedToken } from '@/shared/activity/action-facts';
import { RowWarning } from '@/shared/activity/rows/ActionListItem';
import { ActionListItemByType } from '@/shared/activity/rows/ActionListItemByType';
import { useTokenPrice } from '@/shared/tokens/useTokenPrice';
import { CryptoCurrencies } from '@/utils/amounts/currencies';
import { fromNano } from '@/utils/amounts/units';
import { ActionType, type ActivityAction } from '@/wallet/activity/types';
import { formatValue, getActionTitle } from './action-texts';
import type { SignedRow as SignedRowProps } from './preview';

/** What the token details sheet can show of an action. */
function findToken({ payload }: ActivityAction) {
  if (payload && 'jetton' in payload && payload.jetton.address) return { jetton: payload.jetton };
  if (payload && 'nft' in payload && payload.nft) return { nft: payload.nft };
  return undefined;
}

/** A row of the history, worded for what is about to happen. */
function useActionRow(action: ActivityAction) {
  const nav = useNavigation();
  const { amount } = action;
  const price = useTokenPrice(
    amount?.jettonAddress ?? CryptoCurrencies.Ton,
    amount ? fromNano(amount.value, amount.decimals) : '',
  );
  const token = findToken(action);

  return {
    action,
    title: getActionTitle(action),
    value: formatValue(action),
    subvalue: amount && price.fiat > 0 ? price.formatted.totalFiat : undefined,
    withoutTime: true,
    disableNftPreview: true,
    disablePressable: !token,
    onPress: token && (() => nav.navigate('TokenDetails', token)),
  };
}

/** Something that leaves the wallet. No verdict on a token or an account takes the place of its texts. */
export function SignedRow({ action, subtitle, notes, isScammer }: SignedRowProps) {
  return (
    <ActionListItemByType {...useActionRow(action)} subtitle={subtitle} isScam={false}>
      {notes.map((note) => (
        <SText key={note} type="body2" color="textSecondary" style={styles.note}>
          {note}
        </SText>
      ))}
      {isScammer && <RowWarning text={t('transactions.spam')} />}
    </ActionListItemByType>
  );
}

/** Something that the emulation foresees. */
export function ExpectedRow({ action }: { action: ActivityAction }) {
  const row = useActionRow(action);
  // A stranger's token can have any price. Of a swap, the worth of one side would read as that of the other.
  const hasWorth = action.type !== ActionType.JettonSwap && !hasUnverifiedToken(action);
  return (
    <ActionListItemByType
      {...row}
      subtitle={action.destination === 'in' ? t('confirmSendModal.to_your_address') : undefined}
      subvalue={hasWorth ? row.subvalue : undefined}
    />
  );
}

const styles = Steezy.create({ note: { marginTop: 4 } });
