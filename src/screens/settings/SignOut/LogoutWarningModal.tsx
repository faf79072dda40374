/*
 * Asks for a last confirmation before a wallet is removed, worded as a logout or, with `isDelete`,
 * as a deletion. The button stays disabled until the agreement is ticked; a press then closes the
 * sheet and dispatches `cleanWallet` once interactions are over. The agreement also leads to the
 * backup warning, which takes the place of this sheet and leaves the wallet as it is.
 */
import { Button, Modal, Spacer, Steezy, Text, TouchableOpacity, View, WalletIcon } from '@verdane/uikit';
import { useRef, useState } from 'react';
import { t } from '@/i18n/translator';
import { Checkbox } from '@/legacy-uikit/Checkbox';
import { useNavigation } from '@/navigation/useNavigation';
import { interactions } from '@/platform/system/interactions';
import { trackEvent } from '@/store/analytics';
import { useAppDispatch } from '@/store/hooks';
import { walletActions } from '@/store/wallet/slice';
import type { RouteProps } from '@/utils/routes';
import type { WalletConfig } from '@/wallet/model/wallet-config';
import { vd } from '@/wallet/vd';

/** Removes the wallet that it names, even if another one has become current meanwhile. */
export function LogoutWarningModal({ isDelete = false }: RouteProps<'/logout-warning'>) {
  const nav = useNavigation();
  const dispatch = useAppDispatch();
  // `useState` keeps the value of the first render. A plain read of `vd.wallet` could give another
  // wallet on a later render, after the user has agreed to lose this one.
  const [wallet] = useState(vd.wallet);
  const [hasBackup, setHasBackup] = useState(false);
  // A ref changes at once, while state would wait for the next render and let a quick second press
  // through.
  const isRemoving = useRef(false);

  function remove() {
    // Without a wallet a press does nothing, and the sheet stays open.
    if (!wallet || isRemoving.current) return;
    isRemoving.current = true;
    const walletIdentifier = wallet.identifier;
    // The sheet goes first, so that the removal, and whatever it redraws, doesn't run in the
    // middle of the closing transition.
    nav.goBack();
    // A plain logout sends no event here.
    if (isDelete) trackEvent('delete_wallet');
    interactions.runAfter(() =>
      dispatch(walletActions.cleanWallet({ walletIdentifier, isDeletion: isDelete })),
    );
  }

  return (
    <Modal>
      <Modal.Header />
      <Modal.Content safeArea>
        <View style={styles.content}>
          <Text type="h2" role="heading" textAlign="center" style={styles.title.static}>
            {t(isDelete ? 'logout_modal.delete_title' : 'logout_modal.title')}
          </Text>
          <Spacer y={4} />
          <Text type="body1" color="textSecondary" textAlign="center">
            {t(isDelete ? 'logout_modal.delete_caption' : 'logout_modal.caption')}
          </Text>
          {wallet && (
            <Agreement
              wallet={wallet.config}
              isChecked={hasBackup}
              onToggle={() => setHasBackup(!hasBackup)}
              onBackUp={() => nav.replaceModal('/backup-warning', { walletIdentifier: wallet.identifier })}
            />
          )}
          <Button
            title={t(isDelete ? 'logout_modal.delete_button' : 'logout_modal.logout_button')}
            color="secondary"
            disabled={!hasBackup}
            onPress={remove}
          />
        </View>
      </Modal.Content>
    </Modal>
  );
}

interface AgreementProps {
  wallet: WalletConfig;
  isChecked: boolean;
  onToggle(): void;
  onBackUp(): void;
}

/**
 * Holds no state: the checkbox and the sentence call the same `onToggle`, and the modal keeps the
 * answer. The wallet's emoji and name are part of the sentence, so it is plain which wallet is
 * meant. The visible sentence is hidden from screen readers because the checkbox has the same
 * words as its label, and they would be read twice.
 */
function Agreement({ wallet, isChecked, onToggle, onBackUp }: AgreementProps) {
  const sentence = t('logout_modal.agreement');
  return (
    <View style={styles.agreement}>
      <Checkbox checked={isChecked} onChange={onToggle} accessibilityLabel={`${sentence} ${wallet.name}`} />
      <View style={styles.column}>
        <Text type="body1" onPress={onToggle} aria-hidden>
          {`${sentence} `}
          <WalletIcon value={wallet.emoji} size={16} />
          {` ${wallet.name}`}
        </Text>
        <TouchableOpacity hitSlop={12} style={styles.link} onPress={onBackUp} accessibilityRole="button">
          <Text type="label1" color="textAccent">
            {t('logout_modal.backup_button')}
          </Text>
        </TouchableOpacity>
      </View>
    </View>
  );
}

const styles = Steezy.create(({ colors, corners }) => ({
  content: { paddingTop: 48, paddingHorizontal: 16, paddingBottom: 16 },
  // A long title wraps before the close button.
  title: { marginHorizontal: 32 },
  agreement: {
    flexDirection: 'row',
    gap: 12,
    marginVertical: 32,
    padding: 16,
    borderRadius: corners.medium,
    backgroundColor: colors.backgroundContent,
  },
  column: { flex: 1 },
  link: { alignSelf: 'flex-start', marginTop: 8 },
}));
