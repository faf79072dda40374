/*
 * Shows the battery's charge as a small icon that opens the refill sheet, or nothing when the
 * remote config or an unused battery rules it out. The balance comes from the wallet's battery
 * state, and a separate UI store tells whether the battery screen has been viewed.
 */
import { AnimatedBatteryIcon, AnimatedBatterySize, TouchableOpacity } from '@verdane/uikit';
import { memo } from 'react';
import { t } from '@/i18n/translator';
import { openRefillBatteryModal } from '@/navigation/routes/open';
import { BatteryState, getBatteryState } from '@/shared/battery/battery-charge';
import { useBatteryUIStore } from '@/store/battery-ui';
import { config } from '@/wallet/config/config';
import { useBatteryState } from '@/wallet/hooks/wallet-state';

const hitSlop = { top: 12, bottom: 12, left: 8, right: 24 };

/** The small battery beside the wallet's balance. While in beta, only those who have charged it see it. */
export const BatteryIcon = memo(function BatteryIcon() {
  const balance = useBatteryState((state) => state.balance);
  const isViewed = useBatteryUIStore((state) => state.isViewedBatteryScreen);

  // The balance is a string, so '0' is truthy and needs its own test beside the missing balance.
  const isUnused = !balance || balance === '0';
  // `disable_battery` hides the icon whatever the balance; the beta flag hides it only for an
  // unused battery. The return stands after the hooks, whose order must not change between
  // renders.
  if (config.get('disable_battery') || (config.get('battery_beta') && isUnused)) return null;

  return (
    <TouchableOpacity
      accessibilityLabel={t('battery.send_widget.battery')}
      hitSlop={hitSlop}
      onPress={openRefillBatteryModal}
    >
      <AnimatedBatteryIcon
        size={AnimatedBatterySize.Small}
        progress={Number(balance ?? 0)}
        empty={getBatteryState(balance) === BatteryState.Empty}
        emptyAccent={!isViewed}
      />
    </TouchableOpacity>
  );
});
