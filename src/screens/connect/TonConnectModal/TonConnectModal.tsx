/*
 * Shows the sheet on which the user connects a wallet to an app: who asks, which wallet answers,
 * and whether the app may notify it. `useWalletChoice` holds the wallet and the checkbox,
 * `useConnect` the progress. A press in the footer hands the wallet and checkbox value of that
 * moment to `connect`, whose state then comes back to the footer.
 */
import { Icon, List, Modal, Steezy, Text, View } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { CheckboxView } from '@/legacy-uikit/Checkbox';
import { useNavigation } from '@/navigation/useNavigation';
import { WalletListItem } from '@/shared/wallets/WalletListItem';
import type { AppManifest } from '@/tonconnect/protocol';
import { getDomainFromURL } from '@/utils/links/urls';
import { Haptics } from '@/utils/phone/haptics';
import type { Routes } from '@/utils/routes';
import { replaceString, toShortName } from '@/utils/texts/text';
import { ConnectFooter } from './ConnectFooter';
import { Logos } from './Logos';
import { useConnect } from './useConnect';
import { useWalletChoice } from './useWalletChoice';

const MAX_DOMAIN_LENGTH = 64;

/** Of a very long one the end, where its owner's name stands. */
function getShownDomain({ url }: AppManifest) {
  const domain = getDomainFromURL(url);
  // With 70 characters, the first six give way to an ellipsis and the last 64 stay.
  return domain.length > MAX_DOMAIN_LENGTH ? `…${domain.slice(-MAX_DOMAIN_LENGTH)}` : domain;
}

/** An app asks for the wallet's address, and mostly for a proof that it is the user's. */
export function TonConnectModal(props: Routes['TonConnect']) {
  const { manifest, isInternalBrowser } = props;
  const nav = useNavigation();
  // The wallet is looked up among those that can connect, so it may be undefined.
  const { wallet, hasChoice, chooseWallet, isNotifying, toggleNotifying } = useWalletChoice();
  const { state, connect } = useConnect(props);
  // Stands below the hooks, which must run in the same order on every render.
  if (!wallet) return <Modal />;

  // In the internal browser the wallet can't be switched here, even if there are several; the
  // caption then names its address and version, as it does for a single wallet.
  const canChoose = hasChoice && !isInternalBrowser;
  const { friendly, short } = wallet.address.ton;
  const caption = t('ton_login_caption', { name: toShortName(manifest.name) });

  return (
    <Modal>
      <Modal.Header />
      <Modal.Content safeArea>
        <View style={styles.content}>
          <Logos address={friendly} appIcon={manifest.iconUrl} />
          <Text role="heading" type="h2" textAlign="center" style={styles.title.static}>
            {replaceString(t('ton_login_title'), '%domain', (_, index) => (
              <Text key={index} type="h2" color="accentBlue">
                {getShownDomain(manifest)}
              </Text>
            ))}
          </Text>
          <Text color="textSecondary" textAlign="center" style={styles.caption.static}>
            {canChoose ? `${caption}:` : `${caption} ${short} ${wallet.version}`}
          </Text>
        </View>
        {canChoose && (
          <List>
            <WalletListItem
              wallet={wallet}
              subtitle={short}
              rightContent={<Icon name="ic-switch-16" color="iconTertiary" />}
              onPress={() => {
                Haptics.selection();
                // The other modal reports the chosen identifier to `chooseWallet`, which also
                // resets the checkbox if the new wallet differs in whether it can be notified.
                nav.openModal('/switch-wallet', { selected: wallet.identifier, onSelect: chooseWallet });
              }}
            />
          </List>
        )}
        {wallet.notifications.isAvailable && (
          <List>
            <List.Item
              role="checkbox"
              checked={isNotifying}
              title={t('notifications.allow_notifications')}
              rightContent={<CheckboxView checked={isNotifying} />}
              onPress={toggleNotifying}
            />
          </List>
        )}
        <ConnectFooter state={state} onConnect={() => connect(wallet, isNotifying)} />
      </Modal.Content>
    </Modal>
  );
}

const styles = Steezy.create({
  content: { alignItems: 'center', paddingTop: 48, paddingHorizontal: 32, paddingBottom: 32 },
  // A long domain wraps.
  title: { maxWidth: '100%' },
  caption: { marginTop: 4 },
});
