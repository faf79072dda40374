import { Icon, Steezy, Text, View } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { BatteryState } from './battery-charge';
import { useBatteryState } from './useBatteryBalance';

/** Warns that the battery which pays for this transfer is almost empty. No screen shows it at present. */
export function SendScreenBatteryWidget({ isSendingWithBattery }: { isSendingWithBattery: boolean }) {
  const state = useBatteryState();
  return (
    <View style={styles.row}>
      {isSendingWithBattery && state === BatteryState.AlmostEmpty && (
        <>
          <Text type="body2" color="textSecondary">
            {t('battery.send_widget.battery')}
          </Text>
          <Icon name="ic-battery-almost-empty-24" colorless />
        </>
      )}
    </View>
  );
}

const styles = Steezy.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 4 },
});
