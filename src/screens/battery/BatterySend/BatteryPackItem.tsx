/*
 * Renders one battery pack as a radio row with its number of charges and its price in the chosen
 * token. The pack is defined in TON, and the recharge method converts it and supplies the symbol,
 * fiat text and limits. Whether it can be afforded decides if the row can be pressed.
 */
import { Icon, type IconNames, List, Radio, Text } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import type { PlainAmount } from '@/utils/amounts/amount';
import { formatter } from '@/utils/amounts/formatter';
import { canAffordPack, countCharges } from './recharge';
import type { DerivedRechargeMethod } from './useRechargeMethod';

interface BatteryPackItemProps {
  tonAmount: PlainAmount;
  icon: IconNames;
  rechargeMethod: DerivedRechargeMethod;
  shouldMinusReservedAmount: boolean;
  isSelected: boolean;
  /** The battery or the wallet's Toncoin can pay the network's fee. */
  willBePaidManually: boolean;
  /**
   * Receives the price in the method's token, not the pack's TON amount.
   */
  onAmountSelect(amount: PlainAmount): void;
}

export function BatteryPackItem(props: BatteryPackItemProps) {
  const { tonAmount, rechargeMethod: method, isSelected } = props;
  const amount = method.fromTon(tonAmount);
  // The reserve only lowers the number of charges shown; the price and the affordability check use
  // the full amount.
  const reserve = props.shouldMinusReservedAmount ? method.minInputAmount : 0;
  const fiat = method.formattedTonFiatAmount(tonAmount);
  const disabled = !canAffordPack(amount, method, props.willBePaidManually);

  return (
    <List.Item
      leftContent={<Icon name={props.icon} colorless />}
      title={t('battery.description.other', { count: countCharges(amount, reserve, method) })}
      subtitle={
        <Text type="body2" color="textSecondary">
          {formatter.format(amount, { postfix: method.symbol })}
          {fiat !== '' && (
            <>
              <Text type="body2" color="textTertiary">
                {'\u00a0·\u00a0'}
              </Text>
              {fiat}
            </>
          )}
        </Text>
      }
      rightContent={<Radio isSelected={isSelected} disabled={disabled} />}
      role="radio"
      checked={isSelected}
      disabled={disabled}
      onPress={() => props.onAmountSelect(amount)}
    />
  );
}
