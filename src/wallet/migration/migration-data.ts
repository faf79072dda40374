import * as v from 'valibot';
import type { KeyValueStorage } from '@/platform/system/storage';
import type { LockupConfig } from '@/utils/chain/lockup-config';
import { WalletContractVersion } from '../model/contract-version';

/** What the migration screens need to bring over the one wallet of the older app. */
export interface MigrationData {
  pubkey: string;
  /** The item with its phrase: see `OldPhraseStore`. */
  keychainItemName: string;
  biometryEnabled: boolean;
  /** Absent for a lockup wallet, which has its configuration instead. */
  version?: WalletContractVersion;
  lockupConfig?: LockupConfig;
}

/** Holds the wallet's public key. */
export const LEGACY_WALLET_KEY = 'mainnet_default_wallet';

const legacyWallet = v.object({
  vault: v.object({
    tonPubkey: v.string(),
    name: v.string(),
    version: v.fallback(v.optional(v.enum(WalletContractVersion)), undefined),
    workchain: v.fallback(v.picklist([0, -1]), 0),
    configPubKey: v.nullish(v.string(), ''),
    allowedDestinations: v.nullish(v.string()),
  }),
});

/** Null when there is no such wallet, or it can't be read. */
export async function getMigrationData(storage: KeyValueStorage): Promise<MigrationData | null> {
  try {
    const text = await storage.getItem(LEGACY_WALLET_KEY);
    if (text === null) return null;
    const { vault } = v.parse(legacyWallet, JSON.parse(text));
    const biometry = await storage.getItem('biometry_enabled').catch(() => null);
    return {
      pubkey: vault.tonPubkey,
      keychainItemName: vault.name,
      biometryEnabled: biometry === 'yes',
      ...(vault.version === WalletContractVersion.LockupV1
        ? {
            lockupConfig: {
              wallet_type: WalletContractVersion.LockupV1,
              workchain: vault.workchain,
              config_pubkey: vault.configPubKey,
              allowed_destinations: vault.allowedDestinations ?? undefined,
            },
          }
        : { version: vault.version }),
    };
  } catch {
    return null;
  }
}
