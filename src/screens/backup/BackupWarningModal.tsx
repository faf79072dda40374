/*
 * Warns about handling the phrase, then unlocks the vault and opens the phrase screen. A ref
 * follows the sheet through open, unlocking and closed, so that a press counts only while it is
 * open and an unlock that ends after closing leads nowhere. On success the sheet closes first and
 * the phrase screen follows after a pause.
 */
import { Button, Modal, Spacer, Steezy, Text, View } from '@verdane/uikit';
import { useEffect, useRef } from 'react';
import { t } from '@/i18n/translator';
import { navigate } from '@/navigation/helpers';
import { useNavigation } from '@/navigation/useNavigation';
import type { RouteProps } from '@/utils/routes';
import { delay } from '@/utils/timing/delay';
import { useUnlockVault } from '@/wallet/hooks/security';
import { vd } from '@/wallet/vd';
import { Intro } from './Intro';

const SHEET_CLOSING_MS = 600;

export function BackupWarningModal({ isBackupAgain, walletIdentifier }: RouteProps<'/backup-warning'>) {
  const nav = useNavigation();
  const unlockVault = useUnlockVault();
  // A ref rather than state: the pending unlock must see a change made after it began, which a
  // value captured at render would not show.
  const state = useRef<'open' | 'unlocking' | 'closed'>('open');

  const close = () => {
    state.current = 'closed';
    nav.goBack();
  };
  useEffect(
    () => () => {
      // Covers closings that bypass the cancel button, such as a swipe.
      state.current = 'closed';
    },
    [],
  );

  const showPhrase = async () => {
    const isStill = (expected: typeof state.current) => state.current === expected;
    const identifier = walletIdentifier ?? vd.walletForUnlock?.identifier;
    // A second press during an unlock stops here, so only one unlock runs at a time.
    if (!identifier || !isStill('open')) return;
    state.current = 'unlocking';
    // A cancelled or failed unlock becomes null and ends quietly below.
    const keys = await unlockVault(identifier).catch(() => null);
    // Whoever closed the sheet meanwhile no longer expects the phrase on screen.
    if (!isStill('unlocking')) return;
    // Open again even when there are no keys, so the user can press the button once more.
    state.current = 'open';
    if (!keys) return;

    close();
    // Gives the sheet time to leave before a screen is pushed. The sheet may be unmounted by then,
    // so the shared navigate is used instead of its own nav.
    await delay(SHEET_CLOSING_MS);
    navigate('BackupPhrase', { walletIdentifier: identifier, mnemonic: keys.mnemonic, isBackupAgain });
  };

  return (
    <Modal>
      <Modal.Header />
      <Modal.Content safeArea>
        <View style={styles.content}>
          <Intro title={t('backup_warning.title')} caption={t('backup_warning.caption')} />
          <View style={styles.warnings} role="list">
            <Warning text={t('backup_warning.p1')} />
            <Warning text={t('backup_warning.p2')} />
            <Warning text={t('backup_warning.p3')} />
          </View>
          <Button title={t('backup_warning.continue_button')} onPress={showPhrase} />
          <Spacer y={16} />
          <Button title={t('backup_warning.cancel_button')} color="secondary" onPress={close} />
        </View>
      </Modal.Content>
    </Modal>
  );
}

function Warning({ text }: { text: string }) {
  return (
    <View style={styles.warning} role="listitem">
      <Text type="body2" aria-hidden>
        •
      </Text>
      <View style={styles.warningText}>
        <Text type="body2">{text}</Text>
      </View>
    </View>
  );
}

const styles = Steezy.create(({ colors, corners }) => ({
  content: { paddingTop: 48, paddingHorizontal: 16, paddingBottom: 16 },
  warnings: {
    marginVertical: 24,
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderRadius: corners.medium,
    backgroundColor: colors.backgroundContent,
  },
  warning: { flexDirection: 'row', paddingVertical: 8 },
  warningText: { flex: 1, marginLeft: 8 },
}));
