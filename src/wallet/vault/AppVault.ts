import type { KeyPair } from '@ton/crypto';
import * as v from 'valibot';
import type { SecureStore } from '@/platform/system/secure-store/types';
import { createQueue } from '@/utils/timing/createQueue';
import {
  CorruptVaultError,
  InvalidMnemonicError,
  MissingMnemonicError,
  NoBiometryDataError,
  NoVaultError,
  VaultStorageError,
} from './errors';
import { setLastEnteredPasscode } from './last-passcode';
import { mnemonicToKeyPair, validateMnemonic } from './mnemonic';
import { ScryptBox } from './ScryptBox';
import { VaultStorage } from './VaultStorage';

const vaultState = v.record(v.string(), v.object({ identifier: v.string(), mnemonic: v.string() }));

/** The phrases by wallet identifier. */
export type VaultState = v.InferOutput<typeof vaultState>;

export interface ImportOptions {
  /** Allows a new vault in place of one that doesn't open. Only for when it is certain that no wallet needs it. */
  replaceUnreadable?: boolean;
}

/** The parser's own error quotes its input, which may be a phrase. */
function parseJson(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    throw new CorruptVaultError();
  }
}

/** The recovery phrases of all wallets, encrypted under the passcode, and the passcode's copy behind biometry. */
export class AppVault {
  private readonly keychainService = 'VDProtected';
  private readonly walletsKey = 'wallets';
  private readonly biometryKey = 'biometry_passcode';
  private readonly storage: VaultStorage;
  /** As last read or saved; a change that couldn't be saved never gets here. */
  private decryptedVaultState: VaultState = {};
  /** Overlapping operations would lose each other's entries, or take a running save for a broken one. */
  private readonly enqueue = createQueue();

  constructor(private readonly store: SecureStore) {
    this.storage = new VaultStorage(store, this.walletsKey);
  }

  /** Stores the phrase under each identifier, all in one save. */
  import(
    identifiers: string | readonly string[],
    mnemonic: string,
    passcode: string,
    { replaceUnreadable = false }: ImportOptions = {},
  ): Promise<KeyPair> {
    return this.enqueue(async () => {
      if (!(await validateMnemonic(mnemonic))) {
        throw new InvalidMnemonicError();
      }
      const keyPair = await mnemonicToKeyPair(mnemonic);
      const state = await this.readOrBegin(passcode, replaceUnreadable);
      for (const identifier of [identifiers].flat()) {
        state[identifier] = { identifier, mnemonic };
      }
      await this.saveVaultState(state, passcode);
      return keyPair;
    });
  }

  remove(identifiers: readonly string[], passcode: string): Promise<void> {
    return this.enqueue(async () => {
      const state = await this.read(passcode);
      for (const identifier of identifiers) delete state[identifier];
      await this.saveVaultState(state, passcode);
    });
  }

  exportWithPasscode(identifier: string, passcode: string): Promise<string> {
    return this.enqueue(async () => {
      this.decryptedVaultState = await this.read(passcode);
      const entry = this.decryptedVaultState[identifier];
      if (!entry) {
        throw new MissingMnemonicError(identifier);
      }
      return entry.mnemonic;
    });
  }

  getDecryptedVaultState(passcode: string): Promise<VaultState> {
    return this.enqueue(() => this.read(passcode));
  }

  async verifyPasscode(passcode: string): Promise<void> {
    await this.getDecryptedVaultState(passcode);
  }

  /** Biometry keeps the old passcode until `setupBiometry` is called. */
  changePasscode(oldPasscode: string, newPasscode: string): Promise<void> {
    return this.enqueue(async () => this.saveVaultState(await this.read(oldPasscode), newPasscode));
  }

  /** Erases the phrases and the biometry item, each whatever becomes of the other. Rejects if one is left. */
  destroy(): Promise<void> {
    return this.enqueue(async () => {
      this.decryptedVaultState = {};
      const outcomes = await Promise.allSettled([this.storage.erase(), this.deleteBiometryItem()]);
      const failure = outcomes.find(({ status }) => status === 'rejected');
      if (failure) throw new VaultStorageError({ cause: failure });
    });
  }

  /** Makes room for a new vault without losing this one, for when the list of its wallets is unreadable. */
  moveAside(): Promise<void> {
    return this.enqueue(async () => {
      await this.storage.moveAside();
      this.decryptedVaultState = {};
    });
  }

  /** Whether a vault has ever moved aside on this device. */
  hasAside(): Promise<boolean> {
    return this.enqueue(() => this.storage.hasAside());
  }

  /** Shows the system's prompt; a cancelled or failed one rejects with a `SecureStoreError`. */
  async exportPasscodeWithBiometry(): Promise<string> {
    // Waits its turn but holds nobody up: the prompt stays for as long as the user likes.
    await this.enqueue(async () => {});
    const passcode = await this.store.getItem(this.biometryKey, this.biometryOptions);
    if (!passcode) {
      throw new NoBiometryDataError();
    }
    return passcode;
  }

  setupBiometry(passcode: string): Promise<void> {
    return this.enqueue(() => this.store.setItem(this.biometryKey, passcode, this.biometryOptions));
  }

  removeBiometry(): Promise<void> {
    return this.enqueue(() => this.deleteBiometryItem());
  }

  private get biometryOptions() {
    return { service: this.keychainService, requireAuthentication: true };
  }

  private deleteBiometryItem() {
    return this.store.removeItem(this.biometryKey, { service: this.keychainService });
  }

  private async read(passcode: string): Promise<VaultState> {
    const text = await this.storage.read();
    if (text === null) {
      throw new NoVaultError();
    }
    const state = parseJson(await ScryptBox.decrypt(passcode, parseJson(text)));
    if (!v.is(vaultState, state)) {
      throw new CorruptVaultError();
    }
    return state;
  }

  private async readOrBegin(passcode: string, replaceUnreadable: boolean): Promise<VaultState> {
    try {
      return await this.read(passcode);
    } catch (error) {
      if (error instanceof NoVaultError) {
        // If the store has lost the vault since the last unlock, memory has the only copy.
        return { ...this.decryptedVaultState };
      }
      if (!replaceUnreadable) {
        throw error;
      }
      this.decryptedVaultState = {};
      await this.storage.erase();
      return {};
    }
  }

  private async saveVaultState(state: VaultState, passcode: string) {
    const envelope = await ScryptBox.encrypt(passcode, JSON.stringify(state));
    await this.storage.write(JSON.stringify(envelope)).catch((cause) => {
      throw new VaultStorageError({ cause });
    });
    this.decryptedVaultState = state;
    setLastEnteredPasscode(passcode);
  }
}
