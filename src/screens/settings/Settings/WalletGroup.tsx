/*
 * Draws the settings rows that concern the current wallet. Which of them appear is decided
 * beforehand in `offered`; here a flag just switches its row, and the currency row is the one
 * without a flag. A row either names a route to navigate to or calls an opener, and the false
 * values of rows that aren't offered are dropped by `Group`.
 */
import { Steezy, View } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { Tag } from '@/legacy-uikit/Tag';
import {
  openAppearance,
  openManageTokens,
  openNotifications,
  openRefillBatteryModal,
} from '@/navigation/routes/open';
import { interactions } from '@/platform/system/interactions';
import { addAndShowWallet, openW5Stories } from '@/shared/wallets/w5-upgrade';
import { config } from '@/wallet/config/config';
import { useWalletCurrency, useWalletSetup } from '@/wallet/hooks';
import { vd } from '@/wallet/vd';
import type { OfferedRows } from './getOfferedRows';
import { Group, Row } from './rows';

/**
 * The wallet is created inside the inner callback, so nothing is added until
 * `interactions.runAfter` has run `addAndShowWallet`.
 */
const addV4R2 = () => interactions.runAfter(() => addAndShowWallet(() => vd.addWalletV4R2()));

export function WalletGroup({ offered }: { offered: OfferedRows }) {
  // Shown in capitals: `usd` reads `USD` in the row.
  const currency = useWalletCurrency();
  // The test is for null alone, so even a `lastBackupAt` of 0 would count as a backup and hide the
  // red dot.
  const isBackedUp = useWalletSetup(({ lastBackupAt }) => lastBackupAt !== null);

  return (
    <Group>
      {offered.backup && (
        <Row
          title={t('settings_backup_seed')}
          mark={
            !isBackedUp && (
              <View role="img" aria-label={t('accessibility.not_backed_up')} style={styles.dot} />
            )
          }
          icon="ic-key-28"
          navigate="Backup"
        />
      )}
      {offered.tokens && (
        <Row title={t('settings_jettons_list')} icon="ic-jetton-28" onPress={() => openManageTokens()} />
      )}
      {offered.notifications && (
        <Row title={t('settings_notifications')} icon="ic-notification-28" onPress={openNotifications} />
      )}
      {offered.appearance && (
        <Row title={t('settings_appearance')} icon="ic-appearance-28" onPress={() => openAppearance()} />
      )}
      <Row title={t('settings_primary_currency')} value={currency.toUpperCase()} navigate="ChooseCurrency" />
      {offered.battery && (
        <Row
          title={t('battery.settings')}
          mark={config.get('battery_beta') && <Tag>Beta</Tag>}
          icon="ic-battery-28"
          onPress={openRefillBatteryModal}
        />
      )}
      {offered.w5 && <Row title={t('upgrade_to_w5.settings')} icon="ic-wallet-28" onPress={openW5Stories} />}
      {offered.v4R2 && <Row title={t('upgrade_to_w5.downgrade')} icon="ic-wallet-28" onPress={addV4R2} />}
      {offered.bankCard && (
        <Row title={t('settings_bank_card')} icon="ic-creditcard-28" navigate="HoldersWebView" />
      )}
    </Group>
  );
}

/**
 * A radius of 4, half of the 8 by 8 box, makes the dot round.
 */
const styles = Steezy.create(({ colors }) => ({
  dot: { width: 8, height: 8, marginLeft: 8, borderRadius: 4, backgroundColor: colors.accentRed },
}));
