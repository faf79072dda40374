import * as v from 'valibot';
import { t } from '@/i18n/translator';
import { olderKeyStore } from '@/platform/system/older-key-store';
import { secureStore } from '@/platform/system/secure-store';
import type { KeyValueStorage } from '@/platform/system/storage';
import { readJson } from '@/utils/requests/json';
import { ScryptBox } from '../vault/ScryptBox';
import { LEGACY_WALLET_KEY } from './migration-data';

/** The older app's wallet is known, but its phrase isn't where it should be. */
export class OldPhraseError extends Error {
  override name = 'OldPhraseError';
}

export interface OldPhrase {
  mnemonic: string;
  /** Whether the passcode was needed to read it, and so is the old one. */
  isEncrypted: boolean;
}

const plainItem = v.object({ kind: v.literal('decrypted'), mnemonic: v.string() });

/** The recovery phrase of the older app's wallet, in whichever of its stores that version kept it. */
export class OldPhraseStore {
  constructor(
    private readonly storage: KeyValueStorage,
    private readonly itemName: string,
  ) {}

  /** Fails with a `WrongPasscodeError` if it is that. An item that was never encrypted takes any passcode. */
  async read(passcode: string): Promise<OldPhrase> {
    const text = await ((await this.usesSecureStore()) ? secureStore : olderKeyStore).getItem(this.itemName);
    if (text === null) throw new OldPhraseError(t('migration.no_phrase'));
    const item = readJson(text);
    return v.is(plainItem, item)
      ? { mnemonic: item.mnemonic, isEncrypted: false }
      : { mnemonic: await ScryptBox.decrypt(passcode, item), isEncrypted: true };
  }

  /** The system asks for a finger or face where the item demands it. */
  async readWithBiometry(): Promise<string> {
    const text = (await this.usesSecureStore())
      ? await secureStore.getItem(this.biometryItemName, {
          service: await this.getBiometryService(),
          requireAuthentication: true,
        })
      : await olderKeyStore.getItem(this.itemName);
    const item = text === null ? null : readJson(text);
    if (!v.is(plainItem, item)) throw new OldPhraseError();
    return item.mnemonic;
  }

  /** Erases every copy, as far as the stores allow, and then the record that names them. Never rejects. */
  async erase(): Promise<void> {
    const outcomes = await Promise.allSettled([
      secureStore.removeItem(this.itemName),
      this.getBiometryService().then((service) => secureStore.removeItem(this.biometryItemName, { service })),
      olderKeyStore.removeItem(this.itemName),
    ]);
    if (outcomes.every(({ status }) => status === 'fulfilled')) {
      await this.storage.removeItem(LEGACY_WALLET_KEY).catch(() => {});
    }
  }

  private get biometryItemName() {
    return `biometry_${this.itemName}`;
  }

  private async usesSecureStore() {
    return (await this.storage.getItem('new_security_flow')) === 'yes';
  }

  private async getBiometryService() {
    return (await this.storage.getItem('keychainService')) || 'VDProtected';
  }
}
