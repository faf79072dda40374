/*
 * Offers a single row that takes the given wallet off the device, by a path that depends on the
 * kind of wallet. A watch-only or external one is removed after a plain alert, which dispatches
 * `cleanWallet` itself. For any other the row opens `/logout-warning`, and the asking and the
 * removal happen there.
 */
import { Steezy, Text, View, WalletIcon } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { useNavigation } from '@/navigation/useNavigation';
import { alerts } from '@/platform/system/alerts';
import { useAppDispatch } from '@/store/hooks';
import { walletActions } from '@/store/wallet/slice';
import type { Wallet } from '@/wallet/Wallet';
import { Group, Row } from './rows';

export function SignOutGroup({ wallet }: { wallet: Wallet }) {
  const nav = useNavigation();
  const dispatch = useAppDispatch();

  /** Enough for a wallet whose key isn't kept here. */
  const confirmRemoval = (question: string) =>
    alerts.show(question, undefined, [
      { text: t('cancel'), style: 'cancel' },
      {
        text: t('settings_delete_watch_account_button'),
        style: 'destructive',
        // The identifier comes from the wallet that the alert was opened for, so a change of
        // wallet while it is open doesn't change what is removed.
        onPress: () => dispatch(walletActions.cleanWallet({ walletIdentifier: wallet.identifier })),
      },
    ]);
  const stopWatching = () => confirmRemoval(t('settings_delete_watch_account'));
  const signOut = () =>
    wallet.isExternal ? confirmRemoval(t('settings_delete_signer_account')) : nav.navigate('/logout-warning');

  const walletName = (
    <View style={styles.wallet}>
      <WalletIcon value={wallet.config.emoji} size={20} emojiStyle={styles.emoji.static} />
      <Text type="label1" numberOfLines={1} style={styles.name.static}>
        {wallet.config.name}
      </Text>
    </View>
  );

  return (
    <Group>
      {wallet.isWatchOnly ? (
        <Row title={t('stop_watch')} icon="ic-trash-bin-28" onPress={stopWatching} />
      ) : (
        <Row title={t('access_confirmation_logout')} mark={walletName} icon="ic-door-28" onPress={signOut} />
      )}
    </Group>
  );
}

/**
 * Box and name may both shrink, so a long name is cut while the row's title keeps its width.
 */
const styles = Steezy.create({
  wallet: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', marginLeft: 8 },
  emoji: { fontSize: 18 },
  name: { flexShrink: 1, marginLeft: 4 },
});
