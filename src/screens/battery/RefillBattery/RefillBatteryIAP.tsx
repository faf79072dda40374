/*
 * Sells the battery packs through the app store and offers to restore earlier purchases. The
 * prices come from the store, the number of charges from the pack's dollars and Toncoin's price,
 * and the progress of a purchase from a store shared with the purchase code. A button works once
 * its price is known, its pack is enabled in config and no purchase is running.
 */
import { Button, Icon, type IconNames, List, Steezy, Text } from '@verdane/uikit';
import { useEffect, useState } from 'react';
import { getLocale, t } from '@/i18n/translator';
import { inAppPurchases } from '@/platform/system/in-app-purchases';
import { useTokenPrice } from '@/shared/tokens/useTokenPrice';
import { CryptoCurrencies } from '@/utils/amounts/currencies';
import { config } from '@/wallet/config/config';
import { useWallet } from '@/wallet/hooks/WalletContext';
import { useBatteryState } from '@/wallet/hooks/wallet-state';
import { countPackCharges, packs } from './packs';
import { buyPack, restorePurchases, usePurchaseStore } from './purchases';

/**
 * Keyed by the pack's `key`, so a new pack needs an entry here as well.
 */
const icons: Record<string, IconNames> = {
  large: 'ic-battery-100-44',
  medium: 'ic-battery-50-44',
  small: 'ic-battery-25-44',
};

/** The prices by product; a store that doesn't answer has none. */
function usePrices() {
  const [prices, setPrices] = useState<Partial<Record<string, string>>>({});
  useEffect(() => {
    // Asked once on mount. On failure the prices stay empty, so the buttons keep their loading
    // title and remain disabled.
    inAppPurchases.getProducts(packs.map(({ productId }) => productId)).then(
      (products) => setPrices(Object.fromEntries(products.map(({ id, price }) => [id, price]))),
      () => {},
    );
  }, []);
  return prices;
}

/** Charges for sale in the phone's app store. */
export function RefillBatteryIAP() {
  const wallet = useWallet();
  const charge = useBatteryState();
  const { usd } = useTokenPrice(CryptoCurrencies.Ton);
  // `isBusy` disables the buttons of all packs, while `handedOver` lists products and changes just
  // the matching rows.
  const { isBusy, handedOver } = usePurchaseStore();
  const prices = usePrices();
  const enabled: readonly string[] = config.get('enabled_iaps');

  return (
    <List>
      {packs.map(({ key, dollars, productId }) => {
        // Null when it can't be counted; the row then has no subtitle.
        const count = countPackCharges(dollars, usd, charge);
        const price = prices[productId];
        // The row shows a spinner and asks for patience in place of the count of charges.
        const isHandedOver = handedOver.includes(productId);
        return (
          <List.Item
            key={key}
            leftContent={<Icon name={icons[key]} colorless />}
            title={t(`battery.packages.title.${key}`)}
            subtitle={
              isHandedOver
                ? t('battery.please_wait')
                : count !== null && t('battery.packages.subtitle', { count })
            }
            subtitleNumberOfLines={2}
            rightContent={
              <Button
                size="small"
                title={price ?? t('loading')}
                loading={isHandedOver}
                disabled={isBusy || !price || !enabled.includes(key)}
                onPress={() => wallet && buyPack(wallet, productId)}
              />
            }
          />
        );
      })}
    </List>
  );
}

/**
 * The disclaimer is shown to everyone, the restore link to all but testnet wallets. The full stop
 * stands outside the link, in the Chinese form for zh-Hans.
 */
export function RestorePurchases() {
  const wallet = useWallet();
  return (
    <Text type="body2" color="textTertiary" textAlign="center" style={styles.disclaimer.static}>
      {t('battery.packages.disclaimer')}
      {/* Real money would charge a testnet wallet's battery. */}
      {!wallet?.isTestnet && (
        <>
          {' '}
          <Text
            type="body2"
            color="textSecondary"
            role="link"
            onPress={() => wallet && restorePurchases(wallet)}
          >
            {t('battery.packages.restore')}
          </Text>
          {getLocale() === 'zh-Hans' ? '。' : '.'}
        </>
      )}
    </Text>
  );
}

const styles = Steezy.create({ disclaimer: { paddingHorizontal: 32, paddingBottom: 16 } });
