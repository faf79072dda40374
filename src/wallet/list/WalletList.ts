import { interactions } from '@/platform/system/interactions';
import type { KeyValueStorage } from '@/platform/system/storage';
import { createQueue } from '@/utils/timing/createQueue';
import { waitAtMost } from '@/utils/timing/delay';
import { type WalletConfig, WalletType } from '../model/wallet-config';
import { removalPort, toastPort } from '../ports';
import { eraseProofToken } from '../proof/TonProofManager';
import { eraseAccounts, eraseGathered, eraseWalletDocuments, keepAccounts } from '../state/erase';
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
/** Only such a wallet has a use for connections with apps. */
const canSign = ({ isWatchOnly }: Wallet) => !isWatchOnly;

function getRawAddress(record: WalletConfig) {
  try {
    return createContract(record).address.toRawString();
  } catch {
    return null;
  }
}

/** How long a removal waits for the services and apps that are told of it. */
const SIGN_OUT_MS = 3000;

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
  /** What the first successful read has found. */
  private found?: ReadOutcome;

  constructor(
    private readonly storage: KeyValueStorage,
    private readonly vault: AppVault,
    private readonly createInstance: (record: WalletConfig) => Wallet,
    /** Of the older app, unless a wallet still has that phrase. */
    private readonly eraseOldPhrase: () => Promise<void>,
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

  /** Whether a saved record has this raw address. */
  hasAccount(address: string): boolean {
    return this.records.some((record) => getRawAddress(record) === address);
  }

  /** Whether removed wallets have left anything that is still to be erased. */
  get hasLeftovers(): boolean {
    return this.store.data.leftPhrases.length + this.store.data.leftWallets.length > 0;
  }

  /** Whether this wallet's phrase can't leave the vault before the passcode is known: other phrases lie in it. */
  needsPasscodeToErase(identifier: string): boolean {
    const phrases = this.records.filter(hasPhrase);
    const isAmongOthers = phrases.length > 1 && phrases.some((record) => record.identifier === identifier);
    return isAmongOthers && !getLastEnteredPasscode();
  }

  /** Answers `SetAside` at every start until a new list is stored: the user may have missed it the first time. */
  async read(): Promise<ReadOutcome> {
    const outcome = this.found ?? (await this.store.rehydrate());
    if (outcome !== ReadOutcome.Unreadable) this.found = outcome;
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
      // For a removal that was cut off.
      await this.erasePhrases();
      await this.eraseWallets();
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
      await this.eraseWallets();
      const records = await prepare();
      // Throws for a record that would fail at every start.
      records.forEach(createContract);
      // From now on it would be this wallet's data that an erasure takes.
      await this.commit({ wallets: [...this.records, ...records], isGatheredLeft: false });
      const created = records.map(this.createInstance);
      await this.start(created);
      return created;
    });
  }

  /** Fails, and erases nothing, when the shorter list can't be stored. */
  remove(identifier: string): Promise<void> {
    return this.enqueue(() =>
      this.discard(this.records.filter((record) => record.identifier === identifier)),
    );
  }

  /** For when the passcode has become known: the phrases of wallets that were removed without it go now. */
  eraseLeftPhrases(): Promise<void> {
    return this.enqueue(() => this.erasePhrases());
  }

  removeAll(): Promise<void> {
    return this.enqueue(() => this.discard(this.records));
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
    if (!this.found) throw new WalletListError();
  }

  /** The wallet that will be on screen reads and loads first. */
  private async start(created: Wallet[], shownIdentifier?: string) {
    keepAccounts(created.flatMap(({ entryNames }) => entryNames));
    const shown = created.find(({ identifier }) => identifier === shownIdentifier) ?? created[0];
    if (!shown) return;
    const others = created.filter((wallet) => wallet !== shown);
    await shown.rehydrate({ withAssets: true });
    await Promise.all(others.map((wallet) => wallet.rehydrate()));

    for (const wallet of created) this.instances.set(wallet.identifier, wallet);
    for (const wallet of [shown, ...others]) interactions.runAfter(() => wallet.preload());
  }

  /**
   * Stores what is to be erased together with the shorter list, so that an erasure that is cut off goes on at the next
   * start.
   */
  private async discard(removed: readonly WalletConfig[]) {
    this.assertRead();
    if (removed.length === 0) return;
    const wallets = this.records.filter((record) => !removed.includes(record));
    const leaving = removed.flatMap(({ identifier }) => this.instances.get(identifier) ?? []);
    const successor = this.all.find((wallet) => !leaving.includes(wallet));
    const { leftPhrases, leftWallets } = this.store.data;
    const endsVault = !wallets.some(hasPhrase);
    const phrases = endsVault ? removed : removed.filter(hasPhrase);
    await this.commit({
      wallets,
      selectedIdentifier: successor?.identifier ?? '',
      leftPhrases: [...leftPhrases, ...phrases.map(({ identifier }) => identifier)],
      leftWallets: [
        ...leftWallets,
        ...removed.map(({ identifier }) => ({
          identifier,
          addresses: this.instances.get(identifier)?.entryNames ?? [],
        })),
      ],
      isGatheredLeft: wallets.length === 0,
      // The next phrase gets a new passcode, and biometry would go on offering the old one.
      ...(endsVault && { biometryEnabled: false }),
    });
    for (const wallet of leaving) {
      this.instances.delete(wallet.identifier);
      wallet.destroy();
    }
    this.emit();
    await this.erasePhrases();
    // Their keys are still there to do it.
    await waitAtMost(SIGN_OUT_MS, Promise.allSettled(leaving.map((wallet) => this.signOut(wallet))));
    await this.eraseWallets();
  }

  /** Never rejects: what can't be erased now is tried again at the next unlock. */
  private async erasePhrases() {
    const passcode = getLastEnteredPasscode();
    const { leftPhrases } = this.store.data;
    if (leftPhrases.length === 0) return;
    try {
      if (!this.needsVault) await this.vault.destroy();
      else if (passcode) await this.vault.remove(leftPhrases, passcode);
      else return;
      await this.commit({ leftPhrases: [] });
    } catch {}
  }

  /** Never rejects: what can't be erased now is tried again at the next start. */
  private async eraseWallets() {
    const { leftWallets, isGatheredLeft } = this.store.data;
    if (leftWallets.length === 0 && !isGatheredLeft) return;
    const left = leftWallets.flatMap((wallet) => wallet.addresses);
    const listLeftBy = (wallets: Wallet[]) => {
      const needed = wallets.flatMap(({ entryNames }) => entryNames);
      return left.filter((address) => !needed.includes(address));
    };
    const addresses = listLeftBy(this.all);
    try {
      await removalPort.get().eraseConnections(listLeftBy(this.all.filter(canSign)));
      await removalPort.get().eraseAccounts(addresses);
      await eraseAccounts(this.storage, addresses);
      for (const { identifier } of leftWallets) {
        await eraseProofToken(identifier);
        await eraseWalletDocuments(this.storage, identifier);
      }
      await this.eraseOldPhrase();
      if (isGatheredLeft) await this.eraseGathered();
      await this.commit({ leftWallets: [] });
    } catch {}
  }

  private async eraseGathered() {
    await removalPort.get().eraseGathered();
    await eraseGathered(this.storage);
    // Earlier versions left those of the wallets that they removed. What is set aside nobody has removed.
    if (!(await this.vault.hasAside())) await eraseWalletDocuments(this.storage);
  }

  /** Ends what services and apps do for the wallet, unless another one of its account wants it. */
  private async signOut(wallet: Wallet) {
    const others = this.all.filter(({ bounceableAddress }) => bounceableAddress === wallet.bounceableAddress);
    await Promise.all([
      // The push service knows addresses, not wallets, and a watched address may be an own wallet too.
      others.some(({ notifications }) => notifications.state.data.isSubscribed) ||
        wallet.notifications.unsubscribe(),
      others.some(canSign) || removalPort.get().tellApps(wallet),
    ]);
  }
}
