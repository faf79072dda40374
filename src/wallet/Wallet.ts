import type { KeyValueStorage } from '@/platform/system/storage';
import { onLongAbsence } from '@/utils/phone/onLongAbsence';
import { delay } from '@/utils/timing/delay';
import type { WalletConfig } from './model/wallet-config';
import type { TonPriceManager } from './price/TonPriceManager';
import { State } from './state/State';
import type { AccountsStream } from './stream/AccountsStream';
import { WalletContent } from './WalletContent';

export interface WalletStatusState {
  isReloading: boolean;
  isLoading: boolean;
  /** The end of the last successful load, in milliseconds since 1970; 0 before the first. */
  updatedAt: number;
  isW5BlockHidden: boolean;
}

export interface WalletSetupState {
  lastBackupAt: number | null;
  setupDismissed: boolean;
  hasOpenedTelegramChannel: boolean;
}

/** Gives the indexer time to catch up with its own event, and lets a burst of events share one preload. */
const REFRESH_DELAY_MS = 300;
/** After the last of them, a failed refresh waits for the next event. */
const RETRY_PAUSES_MS = [2000, 5000, 15_000, 45_000];
/** By when a transfer that was just sent is usually in a block, and its jettons have arrived. */
const AFTER_SEND_MS = [6000, 20_000];

/** One saved wallet. It keeps itself up to date from its construction until `destroy`. */
export class Wallet extends WalletContent {
  static readonly INITIAL_STATUS_STATE: WalletStatusState = {
    isReloading: false,
    isLoading: false,
    updatedAt: 0,
    isW5BlockHidden: false,
  };

  static readonly INITIAL_SETUP_STATE: WalletSetupState = {
    lastBackupAt: null,
    setupDismissed: false,
    hasOpenedTelegramChannel: false,
  };

  readonly status = new State(Wallet.INITIAL_STATUS_STATE);
  readonly setup = new State(Wallet.INITIAL_SETUP_STATE);

  private readonly unsubscribers: (() => void)[];
  private documentsRead?: Promise<unknown>;
  private refreshTimer?: ReturnType<typeof setTimeout>;
  private retryTimer?: ReturnType<typeof setTimeout>;
  private afterSendTimers: ReturnType<typeof setTimeout>[] = [];
  /** A refresh fell due during a preload, whose replies may be older than the event. */
  private isRefreshOwed = false;
  /** The newest preload. Resolves with whether all of it came. */
  private lastPreload?: Promise<boolean>;
  private isStopped = false;

  constructor(
    config: WalletConfig,
    phoneStorage: KeyValueStorage,
    tonPrice: TonPriceManager,
    private readonly accountStream: AccountsStream,
  ) {
    super(config, phoneStorage, tonPrice);
    const { storage } = this;
    this.status.persist({
      storage,
      key: `${this.persistPath}/status`,
      storedFields: ['updatedAt'],
    });
    this.setup.persist({
      storage,
      key: `${this.persistPath}/setup`,
      version: 1,
      onUpdate: () => ({ setupDismissed: false }),
    });
    this.unsubscribers = [this.listenTransactions(), onLongAbsence(() => this.refresh())];
  }

  saveLastBackupTimestamp(lastBackupAt: number | null = Date.now()): void {
    this.setup.set({ lastBackupAt });
  }

  dismissSetup(): void {
    this.setup.set({ setupDismissed: true });
  }

  toggleTgJoined(): void {
    this.setup.set({ hasOpenedTelegramChannel: true });
  }

  hideW5Block(): void {
    this.status.set({ isW5BlockHidden: true });
  }

  /** Waits for the proof token and the setup record; `withAssets` also for what the wallet screen shows. */
  async rehydrate({ withAssets = false } = {}): Promise<void> {
    const essentials = Promise.all([this.tonProof.rehydrate(), this.setup.rehydrate()]);
    const assets = Promise.all([essentials, this.readAssets(), this.status.rehydrate()]);
    this.documentsRead = assets.then(() => this.readRest());
    await (withAssets ? assets : essentials);
  }

  /** Loads in the background, and again later if that fails. Never rejects; does nothing while another preload runs. */
  async preload(retryPauses: readonly number[] = RETRY_PAUSES_MS): Promise<void> {
    if (this.status.data.isLoading || this.isStopped) return;
    this.logger.debug('preload wallet data');
    clearTimeout(this.retryTimer);
    this.lastPreload = this.fetchUnder('isLoading', 'load');
    const hasSucceeded = await this.lastPreload;
    const [pause, ...laterPauses] = retryPauses;
    if (this.isRefreshOwed) this.refresh();
    else if (!hasSucceeded && pause && !this.isStopped) {
      this.retryTimer = setTimeout(() => this.preload(laterPauses), pause);
    }
  }

  /** Waits for the lists of tokens and NFTs if they have never come, and no longer than one preload for them. */
  async awaitAssets(): Promise<void> {
    await this.documentsRead;
    if (this.jettons.state.data.isLoaded && this.nfts.state.data.isLoaded) return;
    void this.preload();
    await this.lastPreload;
  }

  /** Pull to refresh. Never fails; does nothing while another reload runs. */
  async reload(): Promise<void> {
    if (this.status.data.isReloading) return;
    this.logger.debug('reload wallet data');
    void this.tonPrice.load();
    await this.fetchUnder('isReloading', 'reload');
  }

  /** Shows what a transfer changed, also when the indexer's event never comes: a socket can be open and silent. */
  refreshAfterSend(): void {
    if (this.isStopped) return;
    this.scheduleRefresh();
    this.cancelAfterSend();
    this.afterSendTimers = AFTER_SEND_MS.map((pause) => setTimeout(() => this.refresh(), pause));
  }

  /** Ends all listeners and timers. What is stored stays. */
  stop(): void {
    this.isStopped = true;
    clearTimeout(this.refreshTimer);
    clearTimeout(this.retryTimer);
    this.cancelAfterSend();
    for (const unsubscribe of this.unsubscribers) unsubscribe();
    this.jettons.destroy();
    this.activityList.destroy();
  }

  /** For a wallet that was removed. */
  destroy(): void {
    this.logger.warn('destroy wallet');
    this.storage.close();
    this.tonProof.destroy();
    this.stop();
  }

  private async fetchUnder(flag: 'isLoading' | 'isReloading', how: 'load' | 'reload') {
    this.status.set({ [flag]: true });
    try {
      // Managers compare replies with what they have stored.
      await this.documentsRead;
      await this.fetchContent(how);
      this.status.set({ [flag]: false, updatedAt: Date.now() });
      return !this.hasFailedPart;
    } catch {
      this.status.set({ [flag]: false });
      return false;
    }
  }

  private refresh() {
    this.isRefreshOwed = this.status.data.isLoading;
    void this.preload();
  }

  private cancelAfterSend() {
    this.afterSendTimers.forEach(clearTimeout);
  }

  private scheduleRefresh() {
    this.refreshTimer ??= setTimeout(() => {
      this.refreshTimer = undefined;
      this.refresh();
    }, REFRESH_DELAY_MS);
  }

  private listenTransactions() {
    return this.accountStream.subscribe(
      this.address.ton.raw,
      ({ params }) => {
        this.logger.debug('transaction event', params.tx_hash);
        this.cancelAfterSend();
        this.scheduleRefresh();
      },
      (isReconnect) => this.catchUp(isReconnect),
    );
  }

  /** Makes good what was missed before the socket opened. After a mere start, that is hardly ever anything. */
  private async catchUp(isReconnect: boolean) {
    const preload = this.lastPreload;
    // The first load is still to come while a slow phone is busy starting.
    if (!preload) return;
    if (!isReconnect) {
      await delay(REFRESH_DELAY_MS);
      if ((await preload) && (await this.activityList.isUpToDate())) return;
    }
    // A preload that has begun since has missed nothing.
    if (preload === this.lastPreload) this.scheduleRefresh();
  }
}
