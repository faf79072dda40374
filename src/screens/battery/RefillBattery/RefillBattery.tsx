/*
 * Puts together the battery screen: the charge on top, then the promo code, the settings, the
 * store's packs, crypto recharges, refunds and the restore link. The battery's state decides
 * between the texts for an empty and a charged battery, and config keys decide which ways to
 * recharge appear. While it is mounted, unfinished store purchases of the current wallet are taken
 * up again at intervals.
 */
import { AnimatedBatteryIcon, AnimatedBatterySize, List, Steezy, Text, View } from '@verdane/uikit';
import { useEffect } from 'react';
import { t } from '@/i18n/translator';
import { Tag } from '@/legacy-uikit/Tag';
import { device } from '@/platform/system/device';
import {
  BatteryState,
  calculateAvailableNumOfTransactions,
  getBatteryState,
} from '@/shared/battery/battery-charge';
import { BatterySupportedTransaction } from '@/wallet/battery/BatteryManager';
import { config } from '@/wallet/config/config';
import { useWallet } from '@/wallet/hooks/WalletContext';
import { useBatteryState } from '@/wallet/hooks/wallet-state';
import { resumePurchase } from './purchases';
import { RechargeMethods } from './RechargeMethods';
import { RefillBatteryIAP, RestorePurchases } from './RefillBatteryIAP';
import { RefillBatteryPromocode } from './RefillBatteryPromocode';
import { RefillBatteryRefunds } from './RefillBatteryRefunds';

/** The user was told that it takes a few minutes. */
const RESUME_INTERVAL_MS = 60_000;

interface RefillBatteryProps {
  navigateToTransactions(): void;
}

/** The battery's charge, and every way to get more. */
export function RefillBattery({ navigateToTransactions }: RefillBatteryProps) {
  const balance = useBatteryState((state) => state.balance);
  // An empty battery gets a link to the supported transactions in the header; a charged one gets
  // the settings row instead. Both lead to the same place.
  const isEmpty = getBatteryState(balance) === BatteryState.Empty;
  const wallet = useWallet();
  // Store packs need the module left on, a device with platform services and a wallet that isn't
  // on testnet. RestorePurchases is shown regardless and checks for testnet itself.
  const sellsPacks =
    !config.get('disable_battery_iap_module') && device.hasPlatformServices && !wallet?.isTestnet;

  useEffect(() => {
    if (!wallet) return;
    // Tried at once, since setInterval makes its first call only after a full minute.
    void resumePurchase(wallet);
    const timer = setInterval(() => resumePurchase(wallet), RESUME_INTERVAL_MS);
    // Runs when the wallet changes or the screen goes away; otherwise the old wallet's timer would
    // go on beside the new one.
    return () => clearInterval(timer);
  }, [wallet]);

  return (
    <>
      <View style={styles.top}>
        <AnimatedBatteryIcon
          size={AnimatedBatterySize.Large}
          progress={Number(balance ?? 0)}
          empty={isEmpty}
          emptyAccent
        />
        {config.get('battery_beta') && <Tag type="warning">Beta</Tag>}
        <Text role="heading" type="h2" textAlign="center">
          {t('battery.title')}
        </Text>
        <Text color="textSecondary" textAlign="center">
          {isEmpty
            ? t('battery.description.empty')
            : t('battery.description.other', {
                count: calculateAvailableNumOfTransactions(balance).toNumber(),
              })}
        </Text>
        {isEmpty && (
          <Text color="textAccent" textAlign="center" role="link" onPress={navigateToTransactions}>
            {t('battery.transactions.supported')}
          </Text>
        )}
      </View>
      {/* Unlike the other two, this key shows its part while it is true. */}
      {config.get('disable_battery_promo_module') && <RefillBatteryPromocode />}
      {!isEmpty && <RefillBatterySettingsWidget onPress={navigateToTransactions} />}
      {sellsPacks && <RefillBatteryIAP />}
      {!config.get('disable_battery_crypto_recharge_module') && <RechargeMethods />}
      <RefillBatteryRefunds />
      <RestorePurchases />
    </>
  );
}

/**
 * Sums up in one row which transactions the battery is set to pay for.
 */
function RefillBatterySettingsWidget({ onPress }: { onPress(): void }) {
  const supported = useBatteryState((state) => state.supportedTransactions);
  // Goes through the enum and not the stored settings, so the names keep the same order whatever
  // was switched last. With everything off the result is an empty string, which also drops the
  // subtitle.
  const enabledTransactions = Object.values(BatterySupportedTransaction)
    .filter((kind) => supported[kind])
    .map((kind) => t(`battery.transactions.types.${kind}`))
    .join(', ');
  return (
    <List>
      <List.Item
        title={t('battery.transactions.settings')}
        subtitle={enabledTransactions && t('battery.transactions.will_be_paid', { enabledTransactions })}
        subtitleNumberOfLines={2}
        chevron
        onPress={onPress}
      />
    </List>
  );
}

const styles = Steezy.create({
  top: { alignItems: 'center', gap: 8, paddingHorizontal: 32, paddingBottom: 24 },
});
