/*
 * Shows the current wallet as a coloured pill with its icon and name, and opens the wallet
 * switcher on a tap. The colour depends on both the wallet's config and the theme. A stored
 * counter limits the shimmer that hints at the switcher.
 */
import {
  deviceWidth,
  Flash,
  getWalletColorHex,
  Haptics,
  Icon,
  Steezy,
  Text,
  TouchableOpacity,
  WalletIcon,
} from '@verdane/uikit';
import { memo } from 'react';
import { t } from '@/i18n/translator';
import { useNavigation } from '@/navigation/useNavigation';
import { FlashCountKeys, useFlashCount } from '@/store/flash-count';
import { useThemeName } from '@/store/useThemeName';
import { useWallet } from '@/wallet/hooks/WalletContext';
import { vd } from '@/wallet/vd';

/**
 * The shimmer can run at counts 0, 1 and 2 and is off from 3 on.
 */
const MAX_HINTS = 3;

/** The current wallet's name. It shimmers for users of the older app, which had only one wallet. */
export const WalletSelector = memo(function WalletSelector() {
  const wallet = useWallet();
  const themeName = useThemeName();
  const nav = useNavigation();
  const [hintCount, dismissHint] = useFlashCount(FlashCountKeys.MultiWallet);
  // Stands after the hooks, since their number must be the same with and without a wallet.
  if (!wallet) return null;
  const { name, color, emoji } = wallet.config;

  // Dismisses the hint on every opening, whether or not the shimmer was running: whoever opens the
  // switcher has found it.
  const openSwitcher = () => {
    dismissHint();
    Haptics.selection();
    nav.openModal('/switch-wallet');
  };

  return (
    <TouchableOpacity accessibilityLabel={t('accessibility.switch_wallet', { name })} onPress={openSwitcher}>
      <Flash
        disabled={!vd.migrationData || hintCount >= MAX_HINTS}
        style={[styles.pill, { backgroundColor: getWalletColorHex(color, themeName) }]}
      >
        <WalletIcon value={emoji} size={20} color="constantWhite" emojiStyle={styles.emoji.static} />
        <Text type="label2" color="constantWhite" numberOfLines={1} style={styles.name.static}>
          {name}
        </Text>
        <Icon name="ic-chevron-down-16" color="constantWhite" style={styles.chevron.static} />
      </Flash>
    </TouchableOpacity>
  );
});

/**
 * `name` leaves 200 points of the screen's width for the rest of the bar: on a 390 point screen a
 * name gets at most 190 and is then cut to one line. `overflow` clips the shimmer to the pill's
 * round corners.
 */
const styles = Steezy.create({
  pill: {
    height: 40,
    paddingHorizontal: 12,
    borderRadius: 20,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    overflow: 'hidden',
  },
  emoji: { fontSize: 17 },
  name: { maxWidth: deviceWidth - 200 },
  chevron: { opacity: 0.64 },
});
