/*
 * Renders a small link under the fee that flips the wallet's gasless preference; it keeps no state
 * of its own and takes the current mode from its props.
 */
import { Icon, Steezy, Text, TouchableOpacity } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { triggerImpactMedium } from '@/utils/phone/haptics';
import { useWallet } from '@/wallet/hooks/WalletContext';
import { useBatteryState } from '@/wallet/hooks/wallet-state';

interface GaslessToggleProps {
  currencyTitle: string;
  isGasless?: boolean;
  disabled?: boolean;
}

/** Switches the fee between TON and the jetton that is sent. It stands out until it has been used once. */
export function GaslessToggle({ currencyTitle, isGasless, disabled }: GaslessToggleProps) {
  const wallet = useWallet();
  // Only read here, to choose between the accent and the muted colour.
  const isKnown = useBatteryState((state) => state.hasTouchedGaslessToggle);

  // Without a wallet the press gives the haptic tick and changes nothing.
  const toggle = () => {
    triggerImpactMedium();
    wallet?.battery.togglePreferGasless();
  };

  // The label names the currency to switch to, not the one in use: for USDT it offers "TON" while
  // isGasless is true and "USDT" otherwise.
  return (
    <TouchableOpacity style={styles.toggle} hitSlop={12} disabled={disabled} onPress={toggle}>
      <Text type="body2" color={isKnown ? 'textTertiary' : 'accentBlue'}>
        {t('gasless.switch_label', { currency: isGasless ? 'TON' : currencyTitle })}
      </Text>
      <Icon name="ic-chevron-right-12" color={isKnown ? 'iconTertiary' : 'accentBlue'} />
    </TouchableOpacity>
  );
}

const styles = Steezy.create({
  toggle: { flexDirection: 'row', alignItems: 'center', gap: 2 },
});
