/*
 * Calls the methods of the native wallet store one at a time, a row for each, and shows the result
 * or the error as JSON in a toast. The calls act on the real store of this device, so
 * removeWallets and its neighbours change what the app itself holds. Rows do not depend on each
 * other in code, but a call that looks up the test wallet needs it imported first.
 */
import { Steezy } from '@verdane/uikit';
import { List, ListCell } from '@/legacy-uikit/CellList';
import { Screen } from '@/legacy-uikit/Screen/Screen';
import { getWalletStore, type WalletStore } from '@/platform/system/wallet-store';
import { Toast } from '@/store/toast';
import { toError } from '@/utils/errors/toError';
import { Address } from '@/wallet/address/Address';
import { DevScreen } from './DevScreen';
import { getOwnAddress } from './samples';

/** Set while a build is made: the identifier of a wallet for tests, and the words of its phrase. */
const [identifier = '', ...phrase] = (process.env.EXPO_PUBLIC_TEST_WALLET ?? '').split(' ');
/**
 * Shared by import, export and backup, so that a wallet stored by one call can be opened by the
 * others.
 */
const PASSCODE = '';

/**
 * Mapped over keyof WalletStore: a method added to that type fails to compile until it has an
 * entry here, and with the entry comes its row on the page.
 */
const calls: { [Name in keyof WalletStore]: (store: WalletStore) => Promise<unknown> } = {
  importWalletWithPasscode: (store) => store.importWalletWithPasscode(phrase, PASSCODE),
  importWalletWithBiometry: (store) => store.importWalletWithBiometry(phrase),
  // The bare result is wrapped so that the toast says what it means, as in {"isValid":true}.
  validate: async (store) => ({ isValid: await store.validate(phrase) }),
  listWallets: (store) => store.listWallets(),
  getWallet: (store) => store.getWallet(identifier),
  // The store is asked with the raw form, so the friendly address is parsed first. With no wallet
  // selected, getOwnAddress supplies the sample account.
  getWalletByAddress: (store) => store.getWalletByAddress(Address.parse(getOwnAddress()).toRaw()),
  exportKey: (store) => store.exportKey(identifier),
  exportWithPasscode: (store) => store.exportWithPasscode(identifier, PASSCODE),
  exportWithBiometry: (store) => store.exportWithBiometry(identifier),
  backup: (store) => store.backup(identifier),
  backupWithPasscode: (store) => store.backupWithPasscode(identifier, PASSCODE),
  backupWithBiometry: (store) => store.backupWithBiometry(identifier),
  currentWalletInfo: (store) => store.currentWalletInfo(),
  setCurrentWallet: (store) => store.setCurrentWallet(identifier),
  updateWallet: (store) => store.updateWallet(identifier, 'label11111'),
  removeWallets: (store) => store.removeWallets(),
  removeWallet: (store) => store.removeWallet(identifier),
};
/**
 * Rows appear in the order of the entries above.
 */
const names = Object.keys(calls) as (keyof WalletStore)[];

async function showOutcome(name: keyof WalletStore) {
  try {
    // The store is fetched within the try, so a failure to get it is shown like a failure of the
    // call.
    Toast.show(JSON.stringify(await calls[name](getWalletStore())));
  } catch (error) {
    const { message } = toError(error);
    // A failed validate shows nothing. For other calls the message appears in quotes, as JSON.
    if (name !== 'validate') Toast.show(message && JSON.stringify(message));
  }
}

export const DevWalletStoreScreen = () => (
  <DevScreen title="Wallet Store">
    <Screen.ScrollView>
      <List align="left" style={styles.list}>
        {names.map((name) => (
          <ListCell key={name} label={`WalletStore.${name}`} onPress={() => showOutcome(name)} />
        ))}
      </List>
    </Screen.ScrollView>
  </DevScreen>
);

const styles = Steezy.create({ list: { marginBottom: 32 } });
