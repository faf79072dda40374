/*
 * Draws one list row for what the chain takes as a fee or gives back as a refund. The sign of the
 * amount picks only the title; the figure is formatted without it and gets its worth in fiat below
 * when a price is known.
 */
import { Icon, List, Steezy, View } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { useTokenPrice } from '@/shared/tokens/useTokenPrice';
import { type NanoAmount, toBN } from '@/utils/amounts/amount';
import { CryptoCurrencies } from '@/utils/amounts/currencies';
import { formatter } from '@/utils/amounts/formatter';
import { fromNano } from '@/utils/amounts/units';

interface FeeRowProps {
  /** Below zero a fee, above it a refund; absent without an emulation. */
  extra?: NanoAmount;
  isBattery?: boolean;
}

export function FeeRow({ extra, isBattery }: FeeRowProps) {
  // The sign is dropped here because the title already carries it: -6000000 nanotons become 0.006
  // under the fee title. Without an extra the row shows a text for an unknown fee in place of this
  // figure.
  const amount = fromNano(toBN(extra).abs());
  const price = useTokenPrice(CryptoCurrencies.Ton, amount);
  const estimate = formatter.format(amount, { prefix: '≈', decimals: 4, postfix: 'TON' });

  return (
    <List.Item
      leftContent={
        <View style={styles.disc}>
          <Icon name="ic-ton-28" color="iconSecondary" />
        </View>
      }
      title={t(toBN(extra).gt(0) ? 'confirmSendModal.refund' : 'confirmSendModal.network_fee')}
      subtitle={isBattery ? t('confirmSendModal.will_be_paid_with_battery') : undefined}
      value={extra ? estimate : t('sign_raw.unknown_fee')}
      subvalue={extra && price.fiat > 0 ? price.formatted.totalFiat : undefined}
    />
  );
}

const styles = Steezy.create(({ colors }) => ({
  disc: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.backgroundContentTint,
  },
}));
