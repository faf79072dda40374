/*
 * Keeps one wallet's battery account: balance, relay configuration, recharge methods and the
 * user's choices, all in one observable state. The balance and the choices are stored and come
 * back through `rehydrate`; the rest is fetched again after a start. Calls for the wallet take the
 * proof token afresh from the shared `tonProof` object. Most operations turn a failure into a
 * fallback value, but `emulate` and `sendMessage` reject, because their callers must know that a
 * transfer didn't go through. Whatever may change the balance is followed by `fetchBalance`.
 */
import type { KeyValueStorage } from '@/platform/system/storage';
import { asPlainAmount, type PlainAmount } from '@/utils/amounts/amount';
import { Logger, logger } from '@/utils/errors/logger';
import { HttpError } from '@/utils/requests/http';
import { config } from '../config/config';
import { createRequest } from '../indexer/client';
import { messageConsequences } from '../indexer/replies/events';
import {
  WalletContractFeature,
  WalletContractFeatures,
  type WalletContractVersion,
} from '../model/contract-version';
import { State } from '../state/State';
import {
  type AndroidPurchase,
  type BatteryAPI,
  type IosTransaction,
  type PromoReply,
  type RechargeMethod,
  UnitsEnum,
} from './BatteryAPI';

/**
 * The values are also the keys of the stored choices, so a changed value would no longer match
 * what devices have saved.
 */
export enum BatterySupportedTransaction {
  Swap = 'swap',
  Jetton = 'jetton',
  NFT = 'nft',
}

export interface BatteryState {
  rechargeMethods: RechargeMethod[];
  isRechargeMethodsLoading: boolean;
  isLoading: boolean;
  /** In TON; absent until it was loaded once. */
  balance?: PlainAmount;
  reservedBalance: PlainAmount;
  /** Seconds for which a relayed message should be valid. */
  batteryTTL: number;
  /** Where the relay wants a transfer's excess. */
  excessesAccount?: string;
  /** Where recharges go. */
  fundReceiver?: string;
  preferGasless: boolean;
  /**
   * Tells a `preferGasless` that the user switched off from one that is false because nobody
   * touched it.
   */
  hasTouchedGaslessToggle: boolean;
  /** What the user lets the battery pay for. */
  supportedTransactions: Record<BatterySupportedTransaction, boolean>;
}

export class BatteryError extends Error {
  override name = 'BatteryError';
}

const ZERO = asPlainAmount('0');

/** A wallet's account with the battery service, which pays network fees out of what the user has charged. */
export class BatteryManager {
  static readonly INITIAL_STATE: BatteryState = {
    rechargeMethods: [],
    isRechargeMethodsLoading: false,
    isLoading: false,
    reservedBalance: ZERO,
    batteryTTL: 300,
    preferGasless: false,
    hasTouchedGaslessToggle: false,
    supportedTransactions: {
      [BatterySupportedTransaction.Swap]: true,
      [BatterySupportedTransaction.Jetton]: true,
      [BatterySupportedTransaction.NFT]: true,
    },
  };

  readonly state = new State(BatteryManager.INITIAL_STATE);
  private readonly logger = logger.extend('BatteryManager');
  /**
   * Number of the newest balance request; only the reply to that one may change the state.
   */
  private lastBalanceRequest = 0;

  constructor(
    persistPath: string,
    private readonly tonProof: { readonly tonProofToken: string | null },
    private readonly batteryapi: BatteryAPI,
    storage: KeyValueStorage,
    private readonly isTestnet: boolean,
    private readonly version: WalletContractVersion,
  ) {
    // Loading flags stay out of storage, since a stored true would outlive its request. The
    // relay's configuration and the methods stay out too, so a restart asks for them anew.
    this.state.persist({
      storage,
      key: `${persistPath}/battery`,
      storedFields: [
        'balance',
        'reservedBalance',
        'preferGasless',
        'hasTouchedGaslessToggle',
        'supportedTransactions',
      ],
    });
  }

  /**
   * Until this has run, the state doesn't show what an earlier start stored.
   */
  rehydrate() {
    return this.state.rehydrate();
  }

  clear(): void {
    this.state.clear();
  }

  /** Runs at every account event, so it fetches the configuration and the methods only while they are unknown. */
  async load(): Promise<void> {
    // The three run side by side, and each deals with its own failure, so one that fails neither
    // stops the others nor rejects `load`.
    await Promise.all([
      this.fetchBalance(),
      this.excessesAccount ? null : this.loadBatteryConfig(),
      this.state.data.rechargeMethods.length > 0 ? null : this.loadRechargeMethods(),
    ]);
  }

  /**
   * Resolves after a failure too, without telling of it.
   */
  async reload(): Promise<void> {
    await this.fetchBalance();
  }

  /** Null on failure, which keeps the last known balance. */
  async fetchBalance(): Promise<null | undefined> {
    const request = ++this.lastBalanceRequest;
    const finish = (change: Partial<BatteryState>) => {
      // With requests 1 and 2 under way, a reply to 1 is dropped even if it comes last. It leaves
      // `isLoading` alone as well, because request 2 is the one to lower it.
      if (request === this.lastBalanceRequest) this.state.set({ ...change, isLoading: false });
    };
    try {
      // Comes before the flag is raised, so a missing token doesn't make the state look as if it
      // were loading.
      const auth = this.authorize();
      this.state.set({ isLoading: true });
      const { balance, reserved } = await this.batteryapi.getBalance({ units: UnitsEnum.Ton }, auth);
      finish({ balance, reservedBalance: reserved ?? ZERO });
      return undefined;
    } catch {
      // The flag can be up even though this call never raised it: an earlier request may have done
      // so, and being outdated by now it can't lower it itself.
      if (this.state.data.isLoading) finish({});
      return null;
    }
  }

  // The relay's configuration

  get excessesAccount() {
    return this.state.data.excessesAccount;
  }

  get fundReceiver() {
    return this.state.data.fundReceiver;
  }

  get batteryTTL() {
    return this.state.data.batteryTTL;
  }

  /**
   * Unlike the getter of the same field, this may ask the service first.
   */
  getExcessesAccount() {
    return this.getConfigured('excessesAccount');
  }

  getFundReceiver() {
    return this.getConfigured('fundReceiver');
  }

  getBatteryTTL() {
    return this.getConfigured('batteryTTL');
  }

  /**
   * Sets the three values together, and on failure leaves them as they were. A missing token is
   * logged like a failed request, because `authorize` runs inside the `try`.
   */
  async loadBatteryConfig(): Promise<void> {
    try {
      const reply = await this.batteryapi.getConfig(this.authorize());
      this.state.set({
        excessesAccount: reply.excess_account,
        fundReceiver: reply.fund_receiver,
        batteryTTL: reply.message_ttl,
      });
    } catch (error) {
      this.logFailure('loadBatteryConfig', error);
    }
  }

  // Charging

  async fetchRechargeMethods(): Promise<RechargeMethod[]> {
    this.state.set({ isRechargeMethodsLoading: true });
    // Asked without the token. A failure counts as an empty list, and since `load` and
    // `getRechargeMethods` ask again while the list is empty, it doesn't settle anything for good.
    const { methods } = await this.batteryapi
      .getRechargeMethods({ include_recharge_only: false })
      .catch(() => ({ methods: [] }));
    this.state.set({ rechargeMethods: methods, isRechargeMethodsLoading: false });
    return methods;
  }

  async getRechargeMethods(): Promise<RechargeMethod[]> {
    const { rechargeMethods } = this.state.data;
    return rechargeMethods.length > 0 ? rechargeMethods : this.fetchRechargeMethods();
  }

  /** Only a gasless wallet needs them ahead: they say which jettons can pay its fees. */
  async loadRechargeMethods(): Promise<void> {
    if (WalletContractFeatures[this.version][WalletContractFeature.GASLESS]) {
      await this.fetchRechargeMethods();
    }
  }

  async applyPromo(promo_code: string): Promise<PromoReply> {
    try {
      const reply = await this.batteryapi.promoCode.promoCodeBatteryPurchase(
        { promo_code },
        this.authorize(),
      );
      // Not awaited, so the caller has the answer before the new balance. `fetchBalance` never
      // rejects, so nothing is left unhandled.
      if (reply.success) void this.fetchBalance();
      return reply;
    } catch {
      // A failure takes the shape of a refusal, which spares callers a second way of handling it.
      return { success: false, error: { msg: 'Unexpected error' } };
    }
  }

  /** Whether purchases bring more with this code. Asked without the wallet's token. */
  async verifyPurchasePromo(promo: string): Promise<boolean> {
    try {
      await this.batteryapi.verifyPurchasePromo.verifyPurchasePromo({ promo });
      return true;
    } catch {
      return false;
    }
  }

  /** Resolves with the store transactions that the caller may finish; with nothing on failure. */
  async makeIosPurchase(transactions: readonly IosTransaction[]) {
    try {
      const reply = await this.batteryapi.ios.iosBatteryPurchase({ transactions }, this.authorize());
      // Awaited so that the state shows the charge when the caller goes on. If only this fetch
      // fails it gives null and doesn't throw, so the accepted transactions still reach the
      // caller.
      await this.fetchBalance();
      return reply.transactions;
    } catch (error) {
      this.logFailure('makeIosPurchase', error);
      return undefined;
    }
  }

  /**
   * Resolves with the service's answers, which may be fewer than the purchases, and where
   * `success` is false for a refused one. Undefined means that the call failed and nothing is
   * known.
   */
  async makeAndroidPurchase(purchases: readonly AndroidPurchase[]) {
    try {
      const reply = await this.batteryapi.android.androidBatteryPurchase({ purchases }, this.authorize());
      await this.fetchBalance();
      return reply.purchases;
    } catch {
      return undefined;
    }
  }

  // The user's choices

  togglePreferGasless(): void {
    // Worked out from the current state, so two quick taps go from false to true and back to
    // false.
    this.state.set(({ preferGasless }) => ({ preferGasless: !preferGasless, hasTouchedGaslessToggle: true }));
  }

  setSupportedTransaction(kind: BatterySupportedTransaction, enabled: boolean): void {
    // Builds a new record instead of changing the old one, which may be the one in `INITIAL_STATE`
    // that all managers start from. Switching `nft` off keeps `swap` and `jetton` as they are.
    this.state.set(({ supportedTransactions }) => ({
      supportedTransactions: { ...supportedTransactions, [kind]: enabled },
    }));
  }

  // Relaying

  /** The transfers that the relay is still sending; none on failure, so that an outage blocks no transfer. */
  async getStatus(): Promise<unknown[]> {
    try {
      return (await this.batteryapi.getStatus(this.authorize())).pending_transactions;
    } catch (error) {
      this.logFailure('getStatus', error);
      return [];
    }
  }

  /**
   * Splits its argument: `jettonMaster` goes into the path, the payload and the battery flag into
   * the body. Undefined means that there is no estimate, not that the transfer is free.
   */
  async estimateGaslessCost({
    jettonMaster,
    ...body
  }: {
    jettonMaster: string;
    payload: string;
    battery: boolean;
  }) {
    try {
      return await this.batteryapi.estimateCost.estimateGaslessCost({ jettonMaster }, body, this.authorize());
    } catch (error) {
      this.logFailure('estimateGaslessCost', error);
      return undefined;
    }
  }

  /**
   * Makes a requester of its own because part of the answer is in the reply's headers. A missing
   * token is thrown when these headers are built, and the `catch` passes it on unchanged.
   */
  async emulate(boc: string) {
    const request = createRequest({
      baseUrl: () => config.get('batteryHost', this.isTestnet),
      baseHeaders: () => this.authorize().headers,
    });
    try {
      const { data, headers } = await request.withHeaders({
        path: '/wallet/emulate',
        body: { boc },
        reply: messageConsequences,
      });
      // Both headers have to say exactly "true"; an absent one counts as no.
      const withBattery = ['supported-by-battery', 'allowed-by-battery'].every(
        (name) => headers.get(name) === 'true',
      );
      return { consequences: data, withBattery };
    } catch (error) {
      this.logFailure('emulate', error);
      // A status of 404, say, means that the service refused, and becomes a `BatteryError` with
      // the original as its cause. An error without a status counts as 0 and is rethrown as it is.
      const isRefusal = error instanceof HttpError && (error.status ?? 0) >= 400;
      throw isRefusal ? new BatteryError('Bat response', { cause: error }) : error;
    }
  }

  /**
   * Rejects when the relay doesn't take the message. The balance is only asked for afterwards,
   * without waiting, so it may still be the old one when this resolves.
   */
  async sendMessage(boc: string): Promise<void> {
    await this.batteryapi.sendMessage({ boc }, this.authorize());
    void this.fetchBalance();
  }

  /** Reads the token at every call: it may arrive long after the start. */
  private authorize() {
    const token = this.tonProof.tonProofToken;
    // An empty token counts as none. The throw is immediate, so callers that must not reject have
    // to call this inside their `try`.
    if (!token) {
      throw new BatteryError('No proof token');
    }
    return { headers: { 'X-TonConnect-Auth': token } };
  }

  /**
   * Looks at the state again after loading. Since `loadBatteryConfig` doesn't throw, an address
   * can still be undefined here.
   */
  private async getConfigured<Field extends 'excessesAccount' | 'fundReceiver' | 'batteryTTL'>(field: Field) {
    if (!this.state.data[field]) {
      await this.loadBatteryConfig();
    }
    return this.state.data[field];
  }

  private logFailure(operation: string, error: unknown) {
    this.logger.error(`${operation} error`, Logger.getErrorMessage(error));
  }
}
