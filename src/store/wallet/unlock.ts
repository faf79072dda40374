import { t } from '@/i18n/translator';
import { closeAccessConfirmation, openAccessConfirmation } from '@/navigation/routes/open';
import { toError } from '@/utils/errors/toError';
import { CanceledActionError } from '@/utils/requests/cancellation-errors';
import { UnlockedVault } from '@/wallet/legacy/Vault';
import type { UnlockedKeys } from '@/wallet/ports';
import { getLastEnteredPasscode } from '@/wallet/vault/last-passcode';
import { vault, vd } from '@/wallet/vd';
import type { Wallet } from '@/wallet/Wallet';
import { debugLog } from '../debugLog';

/** The user skipped the system's biometric check. */
export class UnlockVaultError extends Error {
  override name = 'UnlockVaultError';

  constructor() {
    super(t('auth_failed'));
  }
}

export interface PendingConfirmation {
  id: string;
  resolve(vault: UnlockedVault): void;
  reject(error: Error): void;
}

/** The one request that the passcode screen answers. */
let pendingConfirmation: PendingConfirmation | null = null;
/** Rejects the latest unlock, if it still waits. */
let cancelLatestUnlock: (() => void) | undefined;

export const getCurrentConfirmationVaultPromise = () => pendingConfirmation;

export function confirmationVaultReset(): void {
  pendingConfirmation = null;
}

/** Opens the passcode screen and settles with its answer. */
export function waitAccessConfirmation(withoutBiometryOnOpen: boolean, walletIdentifier: string) {
  return new Promise<UnlockedVault>((resolve, reject) => {
    pendingConfirmation?.reject(new CanceledActionError());
    pendingConfirmation = { id: crypto.randomUUID(), resolve, reject };
    openAccessConfirmation(withoutBiometryOnOpen, walletIdentifier);
  });
}

/** Null when biometry fails for whatever reason: the passcode remains. */
async function unlockByBiometry({ identifier, config }: Wallet) {
  try {
    const passcode = await vault.exportPasscodeWithBiometry();
    const mnemonic = await vault.exportWithPasscode(identifier, passcode);
    vd.rememberPasscode(passcode);
    return UnlockedVault.ofWallet(config, mnemonic);
  } catch {
    return null;
  }
}

async function askUser(wallet: Wallet) {
  cancelLatestUnlock?.();
  const replaced = new Promise<never>((_, reject) => {
    cancelLatestUnlock = () => reject(new CanceledActionError());
  });

  const { biometryEnabled } = vd;
  const unlocked = biometryEnabled && (await Promise.race([replaced, unlockByBiometry(wallet)]));
  if (!unlocked) return Promise.race([replaced, waitAccessConfirmation(biometryEnabled, wallet.identifier)]);

  // The screen of a replaced request has nobody left to answer.
  closeAccessConfirmation();
  return unlocked;
}

/**
 * Has the user confirm by biometry or passcode. Rejects with `CanceledActionError` when the screen is closed, or a
 * newer request replaces this one.
 */
export async function unlockVault(walletIdentifier?: string): Promise<UnlockedVault> {
  try {
    const wallet = walletIdentifier ? vd.wallets.get(walletIdentifier) : vd.walletForUnlock;
    if (!wallet) throw new Error('No wallet to unlock');
    return await askUser(wallet);
  } catch (thrown) {
    const error = toError(thrown);
    debugLog(error);
    throw error.message.includes('-127') ? new UnlockVaultError() : error;
  }
}

/** `unlockVault` in the form that the engine asks for. */
export async function unlockKeys(walletIdentifier: string): Promise<UnlockedKeys> {
  const unlocked = await unlockVault(walletIdentifier);
  return {
    mnemonic: unlocked.mnemonic,
    passcode: getLastEnteredPasscode(),
    getKeyPair: () => unlocked.getKeyPair(),
  };
}
