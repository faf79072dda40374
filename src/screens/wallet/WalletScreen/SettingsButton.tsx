/*
 * Draws the gear that opens the settings, with a red dot on it for a wallet that can be backed up
 * and has no backup yet.
 */
import { Icon, Steezy, TouchableOpacity, View } from '@verdane/uikit';
import { memo } from 'react';
import { t } from '@/i18n/translator';
import { useNavigation } from '@/navigation/useNavigation';
import { useWalletSetup } from '@/wallet/hooks/wallet-state';

export const SettingsButton = memo(function SettingsButton({ canBackUp }: { canBackUp: boolean }) {
  const nav = useNavigation();
  return (
    <TouchableOpacity
      accessibilityLabel={t('settings_title')}
      onPress={() => nav.navigate('SettingsStack')}
      style={styles.button}
    >
      <Icon name="ic-gear-outline-28" color="iconSecondary" />
      {canBackUp && <BackupIndicator />}
    </TouchableOpacity>
  );
});

/**
 * Kept as its own component so that the subscription to the wallet's setup exists only when
 * `canBackUp` is true. Only null counts as no backup; any other value of `lastBackupAt` removes
 * the dot.
 */
function BackupIndicator() {
  const hasBackup = useWalletSetup(({ lastBackupAt }) => lastBackupAt !== null);
  return hasBackup ? null : <View style={styles.dot} />;
}

/**
 * The dot is positioned absolutely within the button's 48 point box, so its coming and going does
 * not move the gear.
 */
const styles = Steezy.create(({ colors }) => ({
  button: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  dot: {
    position: 'absolute',
    top: 8,
    right: 8,
    width: 6,
    height: 6,
    borderRadius: 3,
    backgroundColor: colors.accentRed,
  },
}));
