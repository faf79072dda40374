/*
 * Builds the managers of one wallet, wires them to each other and drives their reading from
 * storage and their loading as a group. The constructor fixes the dependencies: the token
 * approvals go into the jettons, the jettons into the NFTs and the staking, and one activity
 * loader into the three histories. Stored documents are restored in two groups, while
 * `fetchContent` asks the network for the main parts at once, with staking waiting for the account
 * status that the balances bring. The totals aren't stored anywhere: each read gathers the
 * managers' current state and hands it to the functions in `price/totals`.
 */
import type { KeyValueStorage } from '@/platform/system/storage';
import type { NanoValue } from '@/utils/amounts/amount';
import { ActivityList } from './activity/ActivityList';
import { ActivityLoader } from './activity/ActivityLoader';
import { JettonActivityList } from './activity/JettonActivityList';
import { TonActivityList } from './activity/TonActivityList';
import { BatteryManager } from './battery/BatteryManager';
import { BalancesManager } from './managers/BalancesManager';
import { CardsManager } from './managers/CardsManager';
import { JettonsManager } from './managers/JettonsManager';
import { LocalScamManager } from './managers/LocalScamManager';
import { NftsManager } from './managers/NftsManager';
import { NotificationsManager } from './managers/NotificationsManager';
import { StakingManager } from './managers/StakingManager';
import { TokenApprovalManager } from './managers/TokenApprovalManager';
import { TonInscriptions } from './managers/TonInscriptions';
import type { WalletConfig } from './model/wallet-config';
import type { TonPriceManager } from './price/TonPriceManager';
import { compareWithTotal, getTotal, type Holdings, type JettonAtRisk } from './price/totals';
import { TonProofManager } from './proof/TonProofManager';
import { SignerManager } from './signer/SignerManager';
import { SubscriptionsManager } from './subscriptions/SubscriptionsManager';
import { WalletBase } from './WalletBase';

/**
 * Waits for all of them and doesn't reject when one fails, so an unreadable document leaves the
 * others restored. A caller that needs to know of a failure must look at the settled results.
 */
const rehydrateAll = (managers: { rehydrate(): Promise<unknown> }[]) =>
  Promise.allSettled(managers.map((manager) => manager.rehydrate()));

/** A wallet's managers, one for each concern, and what they are worth together. */
export class WalletContent extends WalletBase {
  readonly activityLoader: ActivityLoader;
  readonly tonProof: TonProofManager;
  readonly tokenApproval: TokenApprovalManager;
  readonly balances: BalancesManager;
  readonly jettons: JettonsManager;
  readonly nfts: NftsManager;
  readonly tonInscriptions: TonInscriptions;
  readonly staking: StakingManager;
  readonly subscriptions: SubscriptionsManager;
  readonly battery: BatteryManager;
  readonly cards: CardsManager;
  readonly notifications: NotificationsManager;
  readonly activityList: ActivityList;
  readonly tonActivityList: TonActivityList;
  readonly jettonActivityList: JettonActivityList;
  readonly localScam: LocalScamManager;
  readonly signer: SignerManager;

  /**
   * The order of the assignments matters: a manager that is passed to another must be created
   * before it, or the other would receive undefined.
   */
  constructor(
    config: WalletConfig,
    phoneStorage: KeyValueStorage,
    readonly tonPrice: TonPriceManager,
  ) {
    // The path, the storage, the address and the API clients read below are inherited, so nothing
    // can be built before this call.
    super(config, phoneStorage);
    const { persistPath: path, storage, skyvane, version, isTestnet } = this;
    const { raw } = this.address.ton;

    this.activityLoader = new ActivityLoader(raw, skyvane);
    this.tonProof = new TonProofManager(this.identifier, this.network, skyvane);
    // Created ahead of the jettons, which take it, and read again in `holdings` for the verdicts
    // on tokens.
    this.tokenApproval = new TokenApprovalManager(path, storage);
    this.balances = new BalancesManager(path, raw, config, skyvane, storage);
    // The NFTs and the staking below both receive this same instance, so they see the jettons that
    // the wallet shows.
    this.jettons = new JettonsManager(path, raw, tonPrice, this.tokenApproval, skyvane, storage);
    this.nfts = new NftsManager(path, raw, skyvane, storage, this.jettons);
    this.tonInscriptions = new TonInscriptions(path, raw, skyvane, storage);
    this.staking = new StakingManager(path, raw, this.jettons, skyvane, storage);
    this.subscriptions = new SubscriptionsManager(version, path, raw, isTestnet, storage);
    this.battery = new BatteryManager(path, this.tonProof, this.batteryapi, storage, isTestnet, version);
    this.cards = new CardsManager(path, raw, isTestnet, storage);
    // Receives the wallet itself while it is still being built. The histories, `localScam` and
    // `signer` are undefined at this point, so the manager may read them only after construction.
    this.notifications = new NotificationsManager(path, raw, this, storage, this.logger);
    // The three lists share one loader and with it one cache, so an action fetched for one list
    // can be looked up by its id whichever list is open.
    this.activityList = new ActivityList(path, this.activityLoader, storage);
    this.tonActivityList = new TonActivityList(path, this.activityLoader, storage);
    this.jettonActivityList = new JettonActivityList(path, this.activityLoader, storage);
    this.localScam = new LocalScamManager(path, raw, this.tonProof, storage);
    this.signer = new SignerManager(config);
  }

  /** What the wallet is worth in the chosen currency. Unverified jettons count. */
  get totalFiat() {
    return getTotal(this.holdings, 'fiat');
  }

  /**
   * Uses the same holdings as `totalFiat`, so the two differ only by the currency in which they
   * are counted.
   */
  get totalTon() {
    return getTotal(this.holdings, 'ton');
  }

  /** Weighs what a transaction puts at risk against what the wallet holds, apart from unverified jettons. */
  compareWithTotal(tonNano: NanoValue, jettons: readonly JettonAtRisk[]) {
    // Calls the imported function of the same name, not this method, and adds the holdings as they
    // are at this moment.
    return compareWithTotal(this.holdings, tonNano, jettons);
  }

  /** An account that isn't deployed has no staking positions to ask for. */
  async loadDependsOnAccountStatus(status?: string): Promise<void> {
    // Only these two statuses set the last flag. A missing status leaves it false, so an account
    // of unknown status is treated like a deployed one.
    await this.staking.load(false, true, status === 'uninit' || status === 'nonexist');
  }

  /** The documents that the wallet screen and the tab bar show. */
  protected readAssets() {
    const { tokenApproval, balances, jettons, nfts, tonInscriptions, staking } = this;
    const { battery, notifications, cards } = this;
    return rehydrateAll([
      tokenApproval,
      balances,
      jettons,
      nfts,
      tonInscriptions,
      staking,
      battery,
      notifications,
      cards,
    ]);
  }

  /** The documents that grow large, or that other screens show. */
  protected readRest() {
    const { subscriptions, localScam, activityList, tonActivityList, jettonActivityList } = this;
    return rehydrateAll([subscriptions, localScam, activityList, tonActivityList, jettonActivityList]);
  }

  /** Unlike a balance, tokens, NFTs and history that can't be loaded don't fail the whole. */
  protected get hasFailedPart(): boolean {
    // The comparison is with null alone, so each of these states must start with and return to
    // null; an error left undefined would count as a failure.
    return [this.jettons, this.nfts, this.activityList].some(({ state }) => state.data.error !== null);
  }

  /**
   * `how` is the name of the method to call on each manager, so both ways of fetching share one
   * list of parts.
   */
  protected async fetchContent(how: 'load' | 'reload'): Promise<void> {
    // The parts run side by side, and the first rejection rejects the whole while the other
    // requests go on. Staking is chained to the balances because it needs their status, and its
    // failure therefore counts as well. The inscriptions are loaded in the same way whatever `how`
    // says.
    await Promise.all([
      this.balances[how]().then(({ status }) => this.loadDependsOnAccountStatus(status)),
      this.nfts[how](),
      this.jettons[how](),
      this.tonInscriptions.load(),
      this.battery[how](),
      this.activityList[how](),
    ]);
  }

  /**
   * Put together anew on each read, so a total can't lag behind a manager's state. Both totals and
   * the risk comparison go through here, and a new kind of asset has to be added here to count in
   * them.
   */
  private get holdings(): Holdings {
    return {
      tonRate: this.tonPrice.state.data.ton,
      ton: this.balances.state.data.ton,
      jettons: this.jettons.state.data,
      verdicts: this.tokenApproval.state.data.tokens,
      staking: this.staking.state.data,
    };
  }
}
