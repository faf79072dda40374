import { t } from '@/i18n/translator';

export class WrongPasscodeError extends Error {
  override name = 'WrongPasscodeError';

  constructor() {
    // Misspelt, and kept: callers know the failure by this text.
    super('Invald Passcode');
  }
}

/** No vault is stored: none was made yet, or the phone was restored without its keychain. */
export class NoVaultError extends Error {
  override name = 'NoVaultError';

  constructor() {
    super('Vault is empty or corrupt.');
  }
}

/** A vault is stored, but no passcode would open it. */
export class CorruptVaultError extends Error {
  override name = 'CorruptVaultError';

  constructor(message = 'Vault is empty or corrupt.') {
    super(message);
  }
}

/** The phone refused to write, mostly because its storage is full. What was stored before still is. */
export class VaultStorageError extends Error {
  override name = 'VaultStorageError';

  constructor(options?: ErrorOptions) {
    super(t('wallet_list_storage_error'), options);
  }
}

export class InvalidMnemonicError extends Error {
  override name = 'InvalidMnemonicError';

  constructor() {
    super('Mnemonic phrase is incorrect');
  }
}

export class MissingMnemonicError extends Error {
  override name = 'MissingMnemonicError';

  constructor(identifier: string) {
    super(`Mnemonic doesn't exist, identifier: ${identifier}`);
  }
}

/** Biometry was never set up, or a new finger or face has voided its copy of the passcode. */
export class NoBiometryDataError extends Error {
  override name = 'NoBiometryDataError';

  constructor() {
    super('Biometry data is not found');
  }
}
