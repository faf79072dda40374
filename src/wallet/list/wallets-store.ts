import * as v from 'valibot';
import type { KeyValueStorage } from '@/platform/system/storage';
import { WalletContractVersion } from '../model/contract-version';
import type { WalletConfig } from '../model/wallet-config';
import { State } from '../state/State';

/** What a removed wallet has left on the phone. */
export interface LeftWallet {
  identifier: string;
  /** By which the documents that wallets share know its account. */
  addresses: string[];
}

export interface WalletsStoreState {
  /** In the order in which they were added. */
  wallets: WalletConfig[];
  selectedIdentifier: string;
  biometryEnabled: boolean;
  lockScreenEnabled: boolean;
  /** Of removed wallets, whose phrases are still in the vault: erasing them needs the passcode. */
  leftPhrases: string[];
  /** Removed wallets whose data is still to be erased. */
  leftWallets: LeftWallet[];
  /**
   * The last wallet has gone, and with it goes what the user has gathered. Holds until the next wallet comes: what still
   * runs, or a late push, may store some of it again.
   */
  isGatheredLeft: boolean;
  /** Only an earlier layout wrote it here. */
  isMigrated?: boolean;
}

/** An odd record only costs its own wallet, so no more is asked of it than that it can be told from the others. */
const layout = v.object({ wallets: v.array(v.object({ identifier: v.string() })) });

/** Version 1 called the beta contract "v5R1". */
const migrateRecords = (records: WalletConfig[]) =>
  records
    .filter(({ version }) => version)
    .map((record) =>
      record.version === WalletContractVersion.v5R1
        ? { ...record, version: WalletContractVersion.v5Beta }
        : record,
    );

export const createWalletsStore = (storage: KeyValueStorage, beforeSetAside: () => Promise<void>) =>
  new State<WalletsStoreState>({
    wallets: [],
    selectedIdentifier: '',
    biometryEnabled: false,
    lockScreenEnabled: false,
    leftPhrases: [],
    leftWallets: [],
    isGatheredLeft: false,
  }).persist({
    storage,
    key: 'walletsStore',
    version: 2,
    onUpdate: (_storedVersion, { wallets }) => ({ wallets: migrateRecords(wallets) }),
    isValid: (data) => v.is(layout, data),
    beforeSetAside,
  });
