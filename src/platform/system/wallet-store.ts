import { requireNativeModule } from 'expo';

type Phrase = readonly string[];

/** A key store in native code, apart from the vault. Results are whatever it tells; they have a JSON text. */
export interface WalletStore {
  importWalletWithPasscode(phrase: Phrase, passcode: string): Promise<unknown>;
  importWalletWithBiometry(phrase: Phrase): Promise<unknown>;
  validate(phrase: Phrase): Promise<boolean>;
  listWallets(): Promise<unknown>;
  getWallet(identifier: string): Promise<unknown>;
  getWalletByAddress(rawAddress: string): Promise<unknown>;
  exportKey(identifier: string): Promise<unknown>;
  exportWithPasscode(identifier: string, passcode: string): Promise<unknown>;
  exportWithBiometry(identifier: string): Promise<unknown>;
  backup(identifier: string): Promise<unknown>;
  backupWithPasscode(identifier: string, passcode: string): Promise<unknown>;
  backupWithBiometry(identifier: string): Promise<unknown>;
  currentWalletInfo(): Promise<unknown>;
  setCurrentWallet(identifier: string): Promise<unknown>;
  updateWallet(identifier: string, label: string): Promise<unknown>;
  removeWallets(): Promise<unknown>;
  removeWallet(identifier: string): Promise<unknown>;
}

/** Throws in a build without the module, as builds are now: only the developers' page for it asks. */
export const getWalletStore = () => requireNativeModule<WalletStore>('WalletStore');
