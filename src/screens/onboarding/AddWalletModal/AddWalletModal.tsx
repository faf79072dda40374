/*
 * Lists the ways to add a wallet and starts the flow of the one that is tapped. Flags, config
 * values and the `isImport` parameter decide which options appear. Most handlers close this sheet
 * before they open the next screen, but pairing a Ledger replaces it directly, and creating a
 * wallet leaves the closing to `addNewWallet`.
 */
import { Icon, type IconNames, List, Modal, Spacer, Steezy, Text, View } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { navigate } from '@/navigation/helpers';
import { openKeystoneImportWallet } from '@/navigation/routes/open';
import { useNavigation } from '@/navigation/useNavigation';
import { interactions } from '@/platform/system/interactions';
import { StepHeading } from '@/shared/components/StepHeading';
import type { RouteProps } from '@/utils/routes';
import { config } from '@/wallet/config/config';
import { getFlag } from '@/wallet/config/flags';
import { addNewWallet } from './addNewWallet';

/**
 * The wait between closing this sheet and opening the Keystone import.
 */
const KEYSTONE_DELAY_MS = 600;

export function AddWalletModal({ isImport }: RouteProps<'/add-wallet'>) {
  const nav = useNavigation();
  // Both sources have to disable the signer before its option disappears; one of them alone leaves
  // it in the list.
  const hasSigner = !(config.get('disable_signer') && getFlag('disable_signer'));

  // Builds a press handler and does nothing until that is called. The sheet is told to close
  // first, and `open` waits for running interactions, so the new screen doesn't compete with the
  // closing one.
  const closeThen = (open: () => void) => () => {
    nav.goBack();
    interactions.runAfter(open);
  };
  const importPhrase = closeThen(() => navigate('ImportWalletStack'));
  // The target is nested: the outer name picks the stack, `screen` a page within it, and the inner
  // `params` go to that page.
  const importToTestnet = closeThen(() =>
    navigate('ImportWalletStack', { screen: 'ImportWallet', params: { testnet: true } }),
  );
  const watchAccount = closeThen(() => navigate('AddWatchOnlyStack'));
  const pairSigner = closeThen(() => navigate('ImportWalletStack', { screen: 'PairSignerScreen' }));
  const pairLedger = () => nav.replaceModal('/pair-ledger');
  // Unlike `closeThen`, this waits a fixed time after the sheet is told to close, whatever
  // interactions are running.
  const pairKeystone = () => {
    nav.goBack();
    setTimeout(openKeystoneImportWallet, KEYSTONE_DELAY_MS);
  };

  // With `isImport` the option to create a wallet is dropped and the headings change.
  // `addNewWallet` receives `nav.goBack` as a callback because the sheet should stay when the user
  // doesn't unlock the vault. The testnet option needs `devmode_enabled`.
  return (
    <Modal>
      <Modal.Header />
      <Modal.ScrollView safeArea>
        <View style={styles.heading}>
          <StepHeading
            title={t(isImport ? 'add_wallet_modal.import_title' : 'add_wallet_modal.title')}
            caption={t(isImport ? 'add_wallet_modal.import_subtitle' : 'add_wallet_modal.subtitle')}
          />
        </View>
        {!isImport && (
          <Option name="create" icon="ic-plus-outline-28" onPress={() => addNewWallet(nav.goBack)} />
        )}
        <Option name="import" icon="ic-import-wallet-outline-28" onPress={importPhrase} />
        {hasSigner && <Option name="signer" icon="ic-signer-28" onPress={pairSigner} />}
        {!getFlag('disable_keystone') && (
          <Option name="keystone" icon="ic-keystone-28" onPress={pairKeystone} />
        )}
        {!getFlag('disable_ledger') && <Option name="ledger" icon="ic-ledger-28" onPress={pairLedger} />}
        <Text color="textSecondary" textAlign="center">
          {t('add_wallet_modal.other_options')}
        </Text>
        <Spacer y={16} />
        <Option name="watch_only" icon="ic-magnifying-glass-outline-28" onPress={watchAccount} />
        {config.get('devmode_enabled') && (
          <Option name="testnet" icon="ic-testnet-outline-28" onPress={importToTestnet} />
        )}
      </Modal.ScrollView>
    </Modal>
  );
}

interface OptionProps {
  /**
   * The name is also part of the translation keys: "ledger" reads `add_wallet_modal.ledger.title`
   * and `add_wallet_modal.ledger.subtitle`. A new name needs both texts.
   */
  name: 'create' | 'import' | 'signer' | 'keystone' | 'ledger' | 'watch_only' | 'testnet';
  icon: IconNames;
  onPress(): void;
}

/**
 * Wraps its single row in a list of its own, so the options stand as separate blocks.
 */
function Option({ name, icon, onPress }: OptionProps) {
  return (
    <List>
      <List.Item
        leftContent={<Icon name={icon} color="accentBlue" />}
        leftContentStyle={styles.icon}
        title={t(`add_wallet_modal.${name}.title`)}
        subtitle={t(`add_wallet_modal.${name}.subtitle`)}
        subtitleNumberOfLines={3}
        subtitleStyle={styles.subtitle}
        chevron
        onPress={onPress}
      />
    </List>
  );
}

const styles = Steezy.create({
  heading: { paddingTop: 48, paddingBottom: 24, paddingHorizontal: 48 },
  icon: { alignSelf: 'center' },
  subtitle: { marginRight: 16 },
});
