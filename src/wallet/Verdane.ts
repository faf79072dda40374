import type { KeyValueStorage } from '@/platform/system/storage';
import { type ChainName, getChainName } from '@/utils/chain/chain-name';
import { Biometry } from '@/utils/phone/biometry';
import { whenActive } from '@/utils/phone/whenActive';
import { waitAtMost } from '@/utils/timing/delay';
import type { LedgerAccount } from './adding/candidates';
import type { WalletAdder } from './adding/WalletAdder';
import { Address } from './address/Address';
import { createSkyvaneInstance } from './indexer/createSkyvaneInstance';
import { restyle, type WalletStyle } from './list/restyle';
import { WalletList } from './list/WalletList';
import { getMigrationData, type MigrationData } from './migration/migration-data';
import { OldPhraseStore } from './migration/older-phrase';
import { WalletContractVersion } from './model/contract-version';
import { WalletNetwork } from './model/WalletNetwork';
import { toastPort } from './ports';
import { TonPriceManager } from './price/TonPriceManager';
import { rehydratePhoneClock } from './proof/chain-clock';
import { forgetRemoved } from './send/outgoing';
import { State } from './state/State';
import { ReadOutcome } from './state/StoredDocument';
import { AccountsStream } from './stream/AccountsStream';
import { createSwapInstance } from './swap/SwapAPI';
import type { AppVault } from './vault/AppVault';
import { setLastEnteredPasscode } from './vault/last-passcode';
import { Wallet } from './Wallet';

/**
 * "unreadable": the storage refused the wallet list. There may well be wallets, so offer `init` again.
 * "setAside": the list was corrupt, and has moved aside with the vault. The engine runs, without wallets; say so.
 */
export type StartupStatus = 'starting' | 'ready' | 'unreadable' | 'setAside';

type AdderArgs<Name extends keyof WalletAdder> = Parameters<WalletAdder[Name]>;

const FORGET_PAYMENTS_MS = 3000;

const perNetwork = <Service>(create: (isTestnet: boolean) => Service): Record<ChainName, Service> => ({
  mainnet: create(false),
  testnet: create(true),
});

const loadCandidates = () => import('./adding/candidates');

/** The engine's front: the user's wallets, the services that they share, and the app-wide flags. */
export class Verdane {
  readonly startup = new State<{ status: StartupStatus }>({ status: 'starting' });
  readonly migrationStore = new State({ isMigrated: false });
  /** The older app's wallet, if `init` found one that is still to be migrated. */
  migrationData: MigrationData | null = null;

  readonly biometry = new Biometry();
  readonly skyvane = perNetwork(createSkyvaneInstance);
  readonly accountsStream = perNetwork((isTestnet) => new AccountsStream(isTestnet));
  readonly swapapi = perNetwork(createSwapInstance);
  readonly tonPrice: TonPriceManager;

  private readonly list: WalletList;
  private starting?: Promise<void>;

  constructor(
    private readonly storage: KeyValueStorage,
    private readonly vault: AppVault,
  ) {
    this.tonPrice = new TonPriceManager(this.skyvane.mainnet, storage);
    this.migrationStore.persist({ storage, key: 'migrationStore' });
    this.list = new WalletList(
      storage,
      vault,
      (record) => {
        const stream =
          this.accountsStream[getChainName({ isTestnet: record.network === WalletNetwork.testnet })];
        return new Wallet(record, storage, this.tonPrice, stream);
      },
      () => this.eraseOldPhraseIfUnused(),
    );
  }

  // Start

  /** Waits for the storage, never for the network. Never fails: `startup` tells how it went. May be called again. */
  init(): Promise<void> {
    this.starting ??= this.start().finally(() => {
      this.starting = undefined;
    });
    return this.starting;
  }

  private async start() {
    const [outcome] = await Promise.all([
      this.list.read(),
      this.tonPrice.rehydrate(),
      this.migrationStore.rehydrate(),
      rehydratePhoneClock(),
      this.biometry.detectTypes(),
    ]);
    if (outcome === ReadOutcome.Unreadable) {
      this.startup.set({ status: 'unreadable' });
      return;
    }
    try {
      if (this.walletsStore.data.isMigrated) this.setMigrated();
      void this.tonPrice.load();
      if (!this.migrationStore.data.isMigrated) this.migrationData = await this.getMigrationData();
      // The app may have ended between the import and its note.
      if (this.migrationData && this.list.hasPhraseOf(this.migrationData.pubkey)) this.setMigrated();
      await this.list.open();
      void this.forgetPayments();
    } catch (error) {
      toastPort.get().fail(error instanceof Error ? error.message : undefined);
    }
    this.startup.set({ status: outcome === ReadOutcome.SetAside ? 'setAside' : 'ready' });
  }

  getMigrationData(): Promise<MigrationData | null> {
    return getMigrationData(this.storage);
  }

  setMigrated(): void {
    this.migrationStore.set({ isMigrated: true });
  }

  /** Ends the migration without an import, and erases the older app's phrase. */
  async abandonMigration(): Promise<void> {
    if (this.migrationData) await this.openOldPhrase(this.migrationData).erase();
    this.setMigrated();
  }

  openOldPhrase({ keychainItemName }: MigrationData): OldPhraseStore {
    return new OldPhraseStore(this.storage, keychainItemName);
  }

  /** An import leaves the older app's copy where it is. Nobody who removes the wallet would expect it to stay. */
  private async eraseOldPhraseIfUnused() {
    const data = this.migrationStore.data.isMigrated ? await this.getMigrationData() : null;
    if (!data || this.list.hasPhraseOf(data.pubkey)) return;
    // A corrupt list took its wallets with it: their owner has removed none of them, and may need this copy.
    if (await this.vault.hasAside().catch(() => true)) return;
    await this.openOldPhrase(data).erase();
  }

  // Wallets

  get walletsStore() {
    return this.list.store;
  }

  /** The current wallet and all wallets, renewed with every change event. */
  get walletsSnapshot() {
    return this.list.snapshot;
  }

  get wallets(): ReadonlyMap<string, Wallet> {
    return this.list.instances;
  }

  get wallet(): Wallet | undefined {
    return this.list.current;
  }

  /** The wallet whose phrase the passcode screens unlock. */
  get walletForUnlock(): Wallet | undefined {
    return this.findWallet((wallet) => !wallet.isWatchOnly && !wallet.isExternal);
  }

  get walletForTonConnect(): Wallet | undefined {
    return this.findWallet((wallet) => !wallet.isWatchOnly && !wallet.isSigner);
  }

  get hasW5WithCurrentPubkey(): boolean {
    return this.hasCurrentPubkeyIn(WalletContractVersion.v5R1);
  }

  get hasV4R2WithCurrentPubkey(): boolean {
    return this.hasCurrentPubkeyIn(WalletContractVersion.v4R2);
  }

  /** An address without the test-only flag counts as mainnet. */
  getWalletByAddress(address: string): Wallet | undefined {
    const matches = this.list.all.filter(
      (wallet) =>
        Address.compare(wallet.address.ton.raw, address) && wallet.isTestnet === Address.isTestnet(address),
    );
    return matches.find((wallet) => !wallet.isWatchOnly) ?? matches[0];
  }

  /** Whether a wallet has this raw address, or the list can't tell. Needs no start, and so no open keychain. */
  async mayHaveAccount(address: string): Promise<boolean> {
    return (await this.list.read()) === ReadOutcome.Unreadable || this.list.hasAccount(address);
  }

  /** The current wallet if it passes the test, else the first that does. */
  private findWallet(test: (wallet: Wallet) => boolean) {
    return this.wallet && test(this.wallet) ? this.wallet : this.list.all.find(test);
  }

  private hasCurrentPubkeyIn(version: WalletContractVersion) {
    const { pubkey, network } = this.wallet ?? {};
    return this.list.all.some(
      (wallet) => wallet.version === version && wallet.pubkey === pubkey && wallet.network === network,
    );
  }

  switchWallet(identifier: string): Promise<void> {
    return this.setWallet(this.wallets.get(identifier));
  }

  setWallet(wallet: Wallet | undefined): Promise<void> {
    return this.list.select(wallet);
  }

  onChangeWallet(listener: (wallet: Wallet | undefined) => void): () => void {
    return this.list.snapshot.subscribe(({ wallet }) => listener(wallet));
  }

  emitChangeWallet(): void {
    this.list.emit();
  }

  /** False, with nothing changed, when it can't be stored. The same holds for the two removals. */
  async updateWallet(style: WalletStyle, identifiers?: readonly string[]): Promise<boolean> {
    if (!this.wallet) return false;
    const chosen = identifiers ?? [this.wallet.identifier];
    return succeeds(this.list.update(chosen, (record) => restyle(record, style, chosen.length > 1)));
  }

  removeWallet(identifier: string): Promise<boolean> {
    return succeeds(this.list.remove(identifier).then(() => this.forgetPayments()));
  }

  get hasLeftovers(): boolean {
    return this.list.hasLeftovers;
  }

  needsPasscodeToErase(identifier: string): boolean {
    return this.list.needsPasscodeToErase(identifier);
  }

  /** Call it with every passcode that has opened the vault. */
  rememberPasscode(passcode: string): void {
    setLastEnteredPasscode(passcode);
    void this.list.eraseLeftPhrases();
  }

  removeAllWallets(): Promise<boolean> {
    return succeeds(this.list.removeAll().then(() => this.forgetPayments()));
  }

  /** A removed wallet's last payment is remembered for as long as it may still be made, maybe beyond this run. */
  private forgetPayments() {
    return waitAtMost(FORGET_PAYMENTS_MS, forgetRemoved(this.list.all, this.skyvane.mainnet));
  }

  saveLastBackupTimestampAll(identifiers: readonly string[], dismissSetup = false): void {
    for (const identifier of identifiers) {
      const wallet = this.wallets.get(identifier);
      wallet?.saveLastBackupTimestamp();
      if (dismissSetup) wallet?.dismissSetup();
    }
  }

  /** Stops at the first failure. */
  async enableNotificationsForAll(identifiers: readonly string[]): Promise<void> {
    for (const identifier of identifiers) {
      const wallet = this.wallets.get(identifier);
      if (!wallet) throw new Error(`No wallet ${identifier}`);
      await wallet.notifications.subscribe();
    }
  }

  // Security flags. A change that can't be stored fails with a WalletListError.

  get biometryEnabled(): boolean {
    return this.walletsStore.data.biometryEnabled;
  }

  get lockScreenEnabled(): boolean {
    return this.walletsStore.data.lockScreenEnabled;
  }

  async enableBiometry(passcode: string): Promise<void> {
    // Android's prompt never answers an app in the background, and the vault would wait for it for good.
    await new Promise<void>(whenActive);
    await this.vault.setupBiometry(passcode);
    await this.list.setFlags({ biometryEnabled: true });
  }

  /** Fails, and leaves biometry on, when its copy of the passcode can't be deleted. */
  async disableBiometry(): Promise<void> {
    await this.vault.removeBiometry();
    await this.list.setFlags({ biometryEnabled: false });
  }

  /** For a copy of the passcode that no longer holds: biometry must not offer it, even if it can't be deleted. */
  async discardBiometry(): Promise<void> {
    await this.vault.removeBiometry().catch(() => {});
    await this.list.setFlags({ biometryEnabled: false });
  }

  enableLock(): Promise<void> {
    return this.list.setFlags({ lockScreenEnabled: true });
  }

  disableLock(): Promise<void> {
    return this.list.setFlags({ lockScreenEnabled: false });
  }

  // Adding wallets: see `adding`, which loads on first use.

  private async loadAdder() {
    const { WalletAdder } = await import('./adding/WalletAdder');
    return new WalletAdder(this.list, this.vault, this.skyvane.mainnet);
  }

  async createWallet(passcode: string) {
    return (await this.loadAdder()).createWallet(passcode);
  }

  async importWallet(...args: AdderArgs<'importWallet'>) {
    return (await this.loadAdder()).importWallet(...args);
  }

  async addWatchOnlyWallet(...args: AdderArgs<'addWatchOnlyWallet'>) {
    return (await this.loadAdder()).addWatchOnlyWallet(...args);
  }

  async addLedgerWallets(...args: AdderArgs<'addLedgerWallets'>) {
    return (await this.loadAdder()).addLedgerWallets(...args);
  }

  async addKeystoneWallet(...args: AdderArgs<'addKeystoneWallet'>) {
    return (await this.loadAdder()).addKeystoneWallet(...args);
  }

  async addSignerWallet(...args: AdderArgs<'addSignerWallet'>) {
    return (await this.loadAdder()).addSignerWallet(...args);
  }

  async addWalletV5() {
    return (await this.loadAdder()).addCopy(WalletContractVersion.v5R1);
  }

  async addWalletV4R2() {
    return (await this.loadAdder()).addCopy(WalletContractVersion.v4R2);
  }

  async getWalletsInfo(pubkey: string, isTestnet = false) {
    const skyvane = this.skyvane[getChainName({ isTestnet })];
    return (await loadCandidates()).getWalletsInfo(skyvane, pubkey, isTestnet);
  }

  async getWalletsInfoByMnemonic(mnemonic: string, isTestnet = false, usedVersion?: WalletContractVersion) {
    const skyvane = this.skyvane[getChainName({ isTestnet })];
    const { getWalletsInfoByMnemonic } = await loadCandidates();
    return getWalletsInfoByMnemonic(skyvane, mnemonic, isTestnet, usedVersion);
  }

  async getLedgerWalletsInfo(accounts: readonly LedgerAccount[], deviceId: string) {
    const { getLedgerWalletsInfo } = await loadCandidates();
    return getLedgerWalletsInfo(this.skyvane.mainnet, accounts, deviceId, this.list.records);
  }

  async getKeystoneWalletInfo(pubkey: string) {
    return (await loadCandidates()).getKeystoneWalletInfo(this.skyvane.mainnet, pubkey);
  }
}

const succeeds = (operation: Promise<void>) =>
  operation.then(
    () => true,
    () => false,
  );
