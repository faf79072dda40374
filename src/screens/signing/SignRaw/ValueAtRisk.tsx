import { Icon, Steezy, Text, TouchableOpacity, View } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { openSheet } from '@/navigation/navigation';
import { formatter } from '@/utils/amounts/formatter';
import { useRates, useWalletCurrency } from '@/wallet/hooks/prices';
import type { Wallet } from '@/wallet/Wallet';
import type { Risk } from './assessRisk';

interface ValueAtRiskProps {
  wallet: Wallet;
  risk: Risk;
}

const openAboutRiskAmountModal = (title: string, withNft: boolean) =>
  openSheet('AboutRiskAmountModal', { title, withNft });

/** The most that the messages can take out of the wallet; orange when that is much of it. */
export function ValueAtRisk({ wallet, risk }: ValueAtRiskProps) {
  const currency = useWalletCurrency();
  // The comparison reads the rates by itself; this draws the line again when they arrive.
  useRates();
  const { totalFiat, isDangerous } = wallet.compareWithTotal(risk.ton, risk.jettons);
  const withNft = risk.nftCount > 0;
  const total = formatter.format(totalFiat, { currency }) + (withNft ? ` + ${risk.nftCount} NFT` : '');
  const title = t('confirmSendModal.total_risk', { totalAmount: total });

  return (
    <View style={styles.line}>
      <Text type="body2" color={isDangerous ? 'accentOrange' : 'textSecondary'}>
        {title}
      </Text>
      <TouchableOpacity
        accessibilityLabel={t('sign_raw.about_risk')}
        hitSlop={8}
        onPress={() => openAboutRiskAmountModal(title, withNft)}
      >
        <Icon name="ic-information-circle-16" color={isDangerous ? 'accentOrange' : 'iconTertiary'} />
      </TouchableOpacity>
    </View>
  );
}

const styles = Steezy.create({
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 4, paddingBottom: 16 },
});
