/*
 * Lists the offered fiat currencies and applies the one that is pressed. The check mark follows
 * the wallet currency read from the hook, so no selection is kept here. A change has to refetch
 * what is priced in fiat.
 */
import { List, Screen, Steezy, Text, View } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { type OfferedCurrency, offeredCurrencies } from '@/utils/amounts/currencies';
import { useWalletCurrency } from '@/wallet/hooks';
import { vd } from '@/wallet/vd';
import { ChoiceRow } from './ChoiceRow';

/**
 * The currency is set before either reload starts. Neither is awaited, so the press returns at
 * once.
 */
function changeCurrency(currency: OfferedCurrency) {
  vd.tonPrice.setFiatCurrency(currency);
  void vd.tonPrice.load();
  // Jettons are reloaded for every wallet, not just the one that is open.
  for (const wallet of vd.wallets.values()) void wallet.jettons.reload();
}

export function ChooseCurrencyScreen() {
  const chosen = useWalletCurrency();
  return (
    <Screen>
      <Screen.Header title={t('choose_currency.header_title')} />
      <Screen.ScrollView withBottomInset>
        <List>
          {offeredCurrencies.map((currency) => (
            <ChoiceRow
              key={currency}
              title={<CurrencyName currency={currency} />}
              checked={currency === chosen}
              onPress={() => changeCurrency(currency)}
            />
          ))}
        </List>
      </Screen.ScrollView>
    </Screen>
  );
}

function CurrencyName({ currency }: { currency: OfferedCurrency }) {
  // `toUpperCase` forgets the literal type.
  const code = currency.toUpperCase() as Uppercase<OfferedCurrency>;
  // The code is both shown and used in the translation key: `usd` would give "USD" and
  // `choose_currency.currencies.USD`. A long name is cut to one line, while the code keeps its
  // width.
  return (
    <View style={styles.name}>
      <Text type="label1">{code}</Text>
      <Text color="textSecondary" numberOfLines={1} style={styles.fullName.static}>
        {t(`choose_currency.currencies.${code}`)}
      </Text>
    </View>
  );
}

const styles = Steezy.create({
  name: { flexDirection: 'row' },
  fullName: { flexShrink: 1, marginLeft: 8 },
});
