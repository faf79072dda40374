/*
 * Turns a stored wallet record into the things that code needs to work with that wallet. The
 * constructor builds the contract first, then the addresses from the contract, then the logger and
 * the Tron service from the addresses, along with API clients for mainnet or testnet. All of these
 * stay as they were built, while the getters for version, network and type read the current
 * `config` on every call. The addresses in the other contract versions are derived on demand and
 * then kept.
 */
import type { KeyValueStorage } from '@/platform/system/storage';
import type { LockupConfig } from '@/utils/chain/lockup-config';
import { logger, type NamedLogger } from '@/utils/errors/logger';
import { Address } from './address/Address';
import type { AddressForms } from './address/forms';
import { deriveAddresses, type WalletAddresses } from './address/fromPubkey';
import { type BatteryAPI, createBatteryApiInstance } from './battery/BatteryAPI';
import { contractVersionsMap } from './contracts/versions';
import { getWalletContract, type WalletContract } from './contracts/wallet-contract';
import { createSkyvaneInstance } from './indexer/createSkyvaneInstance';
import type { Skyvane } from './indexer/Skyvane';
import {
  type WalletContractFeature,
  WalletContractFeatures,
  WalletContractVersion,
} from './model/contract-version';
import { WalletNetwork } from './model/WalletNetwork';
import { type WalletConfig, WalletType } from './model/wallet-config';
import { WalletStorage } from './state/WalletStorage';
import { createTronApiInstance, type TronAPI } from './tron/TronAPI';
import { TronService } from './tron/TronService';

/** Throws for a record that describes no wallet. */
export function createContract(record: WalletConfig): WalletContract {
  const { version, pubkey, network, configPubKey, allowedDestinations } = record;
  // Checked before the lookup below, which would otherwise hand an undefined version to
  // `getWalletContract`.
  if (!(version in contractVersionsMap)) throw new Error(`Unknown wallet version ${version}`);
  // Only a lockup record may choose its workchain; a missing one counts as 0. With -1 in the
  // record, a LockupV1 wallet gets -1, but a v4R2 wallet still gets 0.
  const workchain = (version === WalletContractVersion.LockupV1 && record.workchain) || 0;
  return getWalletContract(contractVersionsMap[version], Buffer.from(pubkey, 'hex'), workchain, network, {
    lockupPubKey: configPubKey,
    allowedDestinations,
  });
}

/** What follows from a wallet's record alone: its contract, its addresses, its kind, and the clients of its network. */
export class WalletBase {
  readonly identifier: string;
  /** What the keys of the wallet's documents begin with. */
  readonly persistPath: string;
  /**
   * In hex, as in the record; `createContract` turns it into bytes.
   */
  readonly pubkey: string;
  readonly contract: WalletContract;
  /** The friendly form doesn't bounce. Nothing fills the Tron addresses yet. */
  readonly address: { ton: AddressForms; tron: { proxy: string; owner: string } };
  readonly logger: NamedLogger;
  readonly skyvane: Skyvane;
  readonly batteryapi: BatteryAPI;
  readonly tronapi: TronAPI;
  readonly tronService: TronService;
  protected readonly storage: WalletStorage;
  /**
   * Filled by the first read of `tonAllAddresses` and never renewed.
   */
  private allAddresses?: WalletAddresses;

  constructor(
    public config: WalletConfig,
    storage: KeyValueStorage,
  ) {
    // A wrapper for this wallet alone; `Wallet.destroy` closes it when the wallet is removed.
    this.storage = new WalletStorage(storage);
    this.identifier = config.identifier;
    this.persistPath = config.identifier;
    this.pubkey = config.pubkey;
    // Throws for an unknown version, so no instance comes into being for such a record. `config`
    // is already set here, since parameter properties are assigned before the constructor's body
    // runs, and `isTestnet` below depends on that.
    this.contract = createContract(config);
    this.address = {
      ton: new Address(this.contract.address).toAll({ bounceable: false, testOnly: this.isTestnet }),
      tron: { proxy: '', owner: '' },
    };
    this.logger = logger.extend(`Wallet ${this.address.ton.short}`);
    this.skyvane = createSkyvaneInstance(this.isTestnet);
    this.batteryapi = createBatteryApiInstance(this.isTestnet);
    this.tronapi = createTronApiInstance(this.isTestnet);
    this.tronService = new TronService(this.address, this.tronapi);
  }

  /**
   * Swaps the record only. The key, contract, addresses and clients stay those of the
   * construction, so the new record must agree with the old one in identifier, public key,
   * version, network, workchain and lockup fields. Changes of style are fine.
   */
  setConfig(config: WalletConfig): void {
    this.config = config;
  }

  /** The key's address in every contract version. Derived on first use, since a start doesn't need them. */
  get tonAllAddresses(): WalletAddresses {
    // Only a lockup wallet passes its record along, for the lockup key and the allowed
    // destinations that its contract is built with.
    this.allAddresses ??= deriveAddresses(
      this.pubkey,
      this.isTestnet,
      this.isLockup ? this.config : undefined,
    );
    return this.allAddresses;
  }

  get version() {
    return this.config.version;
  }

  get isV4() {
    return this.version === WalletContractVersion.v4R2;
  }

  get isW5Beta() {
    return this.version === WalletContractVersion.v5Beta;
  }

  get isW5Final() {
    return this.version === WalletContractVersion.v5R1;
  }

  get isAnyW5() {
    return this.isW5Beta || this.isW5Final;
  }

  get isLockup() {
    return this.version === WalletContractVersion.LockupV1;
  }

  /** How many messages one transfer may carry. */
  get maxMessages() {
    // The beta of W5 counts too; every other version, lockup included, gets 4.
    return this.isAnyW5 ? 255 : 4;
  }

  get network() {
    return this.config.network;
  }

  get isTestnet() {
    return this.network === WalletNetwork.testnet;
  }

  /** The form under which connected apps and the application store know the wallet. */
  get bounceableAddress() {
    // Differs from `address.ton`, whose friendly form is made with `bounceable: false`, so the two
    // strings must not be compared as text.
    return this.contract.address.toString({ bounceable: true, testOnly: this.isTestnet });
  }

  get isMnemonic() {
    return this.config.type === WalletType.Regular;
  }

  get isWatchOnly() {
    return this.config.type === WalletType.WatchOnly;
  }

  get isLedger() {
    return this.config.type === WalletType.Ledger;
  }

  get isKeystone() {
    return this.config.type === WalletType.Keystone;
  }

  /**
   * Covers both ways of pairing, `Signer` and `SignerDeeplink`.
   */
  get isSigner() {
    return this.config.type === WalletType.Signer || this.config.type === WalletType.SignerDeeplink;
  }

  /**
   * A watch-only wallet isn't external. Code that needs a wallet with a phrase must rule out both,
   * as `Verdane.walletForUnlock` does.
   */
  get isExternal() {
    return this.isSigner || this.isLedger || this.isKeystone;
  }

  /** Those by which documents that wallets share name their entries. */
  get entryNames(): string[] {
    // Two spellings of one address, raw and bounceable, so a search for this wallet's entries has
    // to try both.
    return [this.address.ton.raw, this.bounceableAddress];
  }

  isSupportedByContract(feature: WalletContractFeature): boolean {
    return WalletContractFeatures[this.version][feature];
  }

  /** Meaningful for a lockup wallet only. */
  getLockupConfig(): LockupConfig {
    // Any workchain other than -1, a missing one included, becomes 0, and a missing lockup key
    // becomes an empty string. Another kind of wallet would thus get a plausible result rather
    // than an error.
    return {
      wallet_type: WalletContractVersion.LockupV1,
      workchain: this.config.workchain === -1 ? -1 : 0,
      config_pubkey: this.config.configPubKey ?? '',
      allowed_destinations: this.config.allowedDestinations,
    };
  }

  /**
   * Asks the indexer anew on each call; nothing is kept here.
   */
  getWalletInfo() {
    return this.skyvane.accounts.getAccount(this.address.ton.raw);
  }
}
