import type { KeyPair } from '@ton/crypto';
import { createPort } from '@/utils/createPort';
import type { OpenRoute } from '@/utils/routes';
import type { Wallet } from './Wallet';

// What the engine needs of the layers above it.

/** A wallet's keys, for as long as the operation takes that asked for them. */
export interface UnlockedKeys {
  mnemonic: string;
  /** The passcode that opened the vault, typed or released by biometry. */
  passcode: string;
  getKeyPair(): Promise<KeyPair>;
}

/** Has the user confirm by biometry or passcode; rejects when that fails or is cancelled. */
export const unlockPort = createPort<(walletIdentifier: string) => Promise<UnlockedKeys>>('unlock');

/** Tells the user of a failure; without a message, that something went wrong. */
export const toastPort = createPort<{ fail(message?: string): void }>('toast', { fail() {} });

/** What the layers above have to do with wallets that leave the list. */
export const removalPort = createPort<{
  /** Ends the wallet's sessions with apps. The engine waits a few seconds at most. */
  tellApps(wallet: Wallet): Promise<unknown>;
  /** Erases the connections of accounts that no wallet can sign for any more. Rejects if something is left. */
  eraseConnections(addresses: readonly string[]): Promise<unknown>;
  /** Erases what is kept of accounts outside the key-value storage. Rejects if something is left. */
  eraseAccounts(addresses: readonly string[]): Promise<unknown>;
  /** The same for all that the user has gathered, when the last wallet has gone. */
  eraseGathered(): Promise<unknown>;
}>('removal', {
  tellApps: async () => {},
  eraseConnections: async () => {},
  eraseAccounts: async () => {},
  eraseGathered: async () => {},
});

/** Adds an entry to the in-app log. */
export const debugLogPort = createPort<(...values: unknown[]) => void>('debugLog', () => {});

/** Opens the sheet that is registered under the path; false when it didn't open. */
export const openSheetPort = createPort<OpenRoute<boolean>>('openSheet');

export const navigationPort = createPort<{
  navigate: OpenRoute;
  goBack(): void;
  getCurrentRouteName(): string | null;
}>('navigation');
