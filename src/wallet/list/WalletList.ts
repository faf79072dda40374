import { interactions } from '@/platform/system/interactions';
import type { KeyValueStorage } from '@/platform/system/storage';
import { createQueue } from '@/utils/timing/createQueue';
import { type WalletConfig, WalletType } from '../model/wallet-config';
import { toastPort } from '../ports';
import { State } from '../state/State';
import { ReadOutcome } from '../state/StoredDocument';
import type { AppVault } from '../vault/AppVault';
import { getLastEnteredPasscode } from '../vault/last-passcode';
import type { Wallet } from '../Wallet';
import { createContract } from '../WalletBase';
import { WalletListError } from './WalletListError';
import { createWalletsStore, type WalletsStoreState } from './wallets-store';

export interface WalletsSnapshot {
  wallet: Wallet | undefined;
  wallets: readonly Wallet[];
}

/** Named by exclusion: a record of an unknown type may well have its phrase in the vault. */
const typesWithoutPhrase = new Set([
  WalletType.WatchOnly,
  WalletType.Signer,
  WalletType.SignerDeeplink,
  WalletType.Ledger,
  WalletType.Keystone,
]);
const hasPhrase = ({ type }: WalletConfig) => !typesWithoutPhrase.has(type);

type SecurityFlags = Partial<Pick<WalletsStoreState, 'biometryEnabled' | 'lockScreenEnabled'>>;

/** The saved wallet records, their instances and the selection, kept in step with each other and with the vault. */
export class WalletList {
  readonly store: State<WalletsStoreState>;
  /** By identifier, in the order of the records. */
  readonly instances = new Map<string, Wallet>();
  /** Renewed when the list or the selection has changed, and the change is stored. */
  readonly snapshot = new State<WalletsSnapshot>({ wallet: undefined, wallets: [] });
  /** Adding and removing take turns: else the last wallet's removal could destroy the phrase of the next. */
  private readonly enqueue = createQueue();
  private isRead = false;

  constructor(
    storage: KeyValueStorage,
    private readonly vault: AppVault,
    private readonly createInstance: (record: WalletConfig) => Wallet,
  ) {
    // Without its list the vault would count as unused, and the next new wallet would replace it.
    this.store = createWalletsStore(storage, () => vault.moveAside());
  }

  get records(): readonly WalletConfig[] {
    return this.store.data.wallets;
  }

  get all(): Wallet[] {
    return [...this.instances.values()];
  }

  get current(): Wallet | undefined {
    return this.instances.get(this.store.data.selectedIdentifier) ?? this.instances.values().next().value;
  }

  /** Whether a saved record has its phrase in the vault. */
  get needsVault(): boolean {
    return this.records.some(hasPhrase);
  }

  /** Whether a saved record has this key's phrase in the vault. */
  hasPhraseOf(pubkey: string): boolean {
    return this.records.some((record) => record.pubkey === pubkey && hasPhrase(record));
  }

  /** Answers `SetAside` at every start until a new list is stored: the user may have missed it the first time. */
  async read(): Promise<ReadOutcome> {
    const outcome = this.isRead ? ReadOutcome.Stored : await this.store.rehydrate();
    this.isRead = outcome !== ReadOutcome.Unreadable;
    const wasSetAside = outcome === ReadOutcome.Empty && (await this.vault.hasAside().catch(() => false));
    return wasSetAside ? ReadOutcome.SetAside : outcome;
  }

  /** Gives every saved record its instance. One that fails is left out for this run, and stays saved. */
  open(): Promise<void> {
    return this.enqueue(async () => {
      const created = this.records.flatMap((record) => {
        try {
          return this.instances.has(record.identifier) ? [] : [this.createInstance(record)];
        } catch (error) {
          toastPort.get().fail(error instanceof Error ? error.message : undefined);
          return [];
        }
      });
      await this.start(created, this.store.data.selectedIdentifier);
      if (this.records.length > 0 && !this.current) await this.select(undefined);
      else this.emit();
    });
  }

  /**
   * Saves the records that `prepare` makes, and starts their wallets. No other wallet is added or removed meanwhile.
   * Fails, with the list as it was, when they can't be stored.
   */
  add(prepare: () => Promise<readonly WalletConfig[]>): Promise<Wallet[]> {
    return this.enqueue(async () => {
      this.assertRead();
      const records = await prepare();
      // Throws for a record that would fail at every start.
      records.forEach(createContract);
      await this.commit({ wallets: [...this.records, ...records] });
      const created = records.map(this.createInstance);
      await this.start(created);
      return created;
    });
  }

  /** Fails, and erases nothing, when the shorter list can't be stored. */
  remove(identifier: string): Promise<void> {
    return this.enqueue(async () => {
      const removed = this.records.find((record) => record.identifier === identifier);
      if (!removed) return this.assertRead();
      const wallets = this.records.filter((record) => record !== removed);
      if (wallets.length === 0) return this.clear();

      const successor = this.all.find((wallet) => wallet.identifier !== identifier);
      // The next phrase gets a new passcode, and biometry would go on offering the old one.
      const endsBiometry = !wallets.some(hasPhrase);
      await this.commit({
        wallets,
        selectedIdentifier: successor?.identifier ?? '',
        leftPhrases: [...this.store.data.leftPhrases, ...(hasPhrase(removed) ? [identifier] : [])],
        ...(endsBiometry && { biometryEnabled: false }),
      });
      this.drop(identifier);
      this.emit();
      await this.eraseLeft();
      if (endsBiometry) await this.vault.removeBiometry().catch(() => {});
    });
  }

  /** For when the passcode has become known: the phrases of wallets that were removed without it go now. */
  eraseLeftPhrases(): Promise<void> {
    return this.enqueue(() => this.eraseLeft());
  }

  removeAll(): Promise<void> {
    return this.enqueue(() => this.clear());
  }

  /** Replaces the records of these wallets by what `change` makes of them. */
  update(identifiers: readonly string[], change: (record: WalletConfig) => WalletConfig): Promise<void> {
    return this.enqueue(async () => {
      await this.commit({
        wallets: this.records.map((record) =>
          identifiers.includes(record.identifier) ? change(record) : record,
        ),
      });
      for (const record of this.records) this.instances.get(record.identifier)?.setConfig(record);
      this.emit();
    });
  }

  setFlags(flags: SecurityFlags): Promise<void> {
    return this.enqueue(() => this.commit(flags));
  }

  /** A selection that can't be stored still holds for this run. */
  async select(wallet: Wallet | undefined): Promise<void> {
    await this.store.setAsync({ selectedIdentifier: wallet?.identifier ?? '' });
    this.emit();
  }

  emit(): void {
    this.snapshot.set({ wallet: this.current, wallets: this.all });
  }

  /** Stores the change, or takes it back and fails. One at a time, or it would restore another's failed change. */
  private async commit(change: Partial<WalletsStoreState>): Promise<void> {
    this.assertRead();
    const before = Object.entries(this.store.data).filter(([field]) => field in change);
    if (!(await this.store.setAsync(change))) {
      this.store.set(Object.fromEntries(before));
      throw new WalletListError();
    }
  }

  private assertRead() {
    if (!this.isRead) throw new WalletListError();
  }

  /** The wallet that will be on screen reads and loads first. */
  private async start(created: Wallet[], shownIdentifier?: string) {
    const shown = created.find(({ identifier }) => identifier === shownIdentifier) ?? created[0];
    if (!shown) return;
    const others = created.filter((wallet) => wallet !== shown);
    await shown.rehydrate({ withAssets: true });
    await Promise.all(others.map((wallet) => wallet.rehydrate()));

    for (const wallet of created) this.instances.set(wallet.identifier, wallet);
    for (const wallet of [shown, ...others]) interactions.runAfter(() => wallet.preload());
  }

  /** Never rejects: what can't be erased now is tried again at the next unlock. */
  private async eraseLeft() {
    const passcode = getLastEnteredPasscode();
    const { leftPhrases } = this.store.data;
    if (!passcode || leftPhrases.length === 0) return;
    try {
      await this.vault.remove(leftPhrases, passcode);
      await this.commit({ leftPhrases: [] });
    } catch {}
  }

  private async clear() {
    await this.commit({ wallets: [], selectedIdentifier: '', biometryEnabled: false, leftPhrases: [] });
    for (const identifier of [...this.instances.keys()]) this.drop(identifier);
    this.emit();
    // Awaited, since the app restarts next.
    await this.vault.destroy();
  }

  private drop(identifier: string) {
    const wallet = this.instances.get(identifier);
    if (!wallet) return;
    this.instances.delete(identifier);
    // The push service knows addresses, not wallets, and a watched address may be an own wallet too.
    const isStillWanted = this.all.some(
      ({ bounceableAddress, notifications }) =>
        bounceableAddress === wallet.bounceableAddress && notifications.state.data.isSubscribed,
    );
    if (!isStillWanted) wallet.notifications.unsubscribe().catch(() => {});
    wallet.destroy();
  }
}
