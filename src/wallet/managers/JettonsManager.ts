/*
 * Keeps a wallet's jetton balances and their prices in one persisted state. A load fetches the
 * rows in the currency chosen when it began, adds a USDT row if the wallet holds none, and merges
 * the prices; then it asks singly for rates that a change of currency left without a fiat price.
 * Prices are merged only while their currency is still the chosen one, so a late reply can't bring
 * old values back. What a load leaves unchanged keeps its object identity, which lets readers
 * compare by reference.
 */
import type { KeyValueStorage } from '@/platform/system/storage';
import type { WalletCurrency } from '@/utils/amounts/currencies';
import { Address } from '../address/Address';
import { getConfiguredAddress } from '../config/getConfiguredAddress';
import type { TokenRates } from '../indexer/replies/fields';
import type { JettonBalance } from '../indexer/replies/jettons';
import type { Skyvane } from '../indexer/Skyvane';
import { JettonExtension } from '../indexer/words';
import { isFiatPending, rateCurrencies, type TokenRate, toTokenRate, withoutFiat } from '../price/token-rate';
import { keepUnchangedEntries, keepUnchangedItems } from '../state/keep-unchanged';
import { createUsdtPlaceholder, type JettonBalanceModel, toJettonBalanceModel } from './JettonBalanceModel';
import { idleStatus, Loader, type LoadStatus } from './Loader';
import { Manager } from './Manager';
import type { TokenApprovalManager } from './TokenApprovalManager';

/**
 * The load flags are not among the stored fields, so only balances, rates, their currency and
 * `isLoaded` outlive a restart.
 */
export interface JettonsState extends LoadStatus {
  /** Until the first load an empty list doesn't mean that there are no jettons. */
  isLoaded: boolean;
  /**
   * In the order of the service's reply; a USDT placeholder comes last.
   */
  jettonBalances: JettonBalanceModel[];
  /** By raw master address. A jetton without a price has no entry. */
  jettonRates: Record<string, TokenRate>;
  /** The currency of the rates' `fiat` and `diff_24h`. */
  ratesCurrency?: WalletCurrency;
}

/**
 * `subscribe` returns the function that ends the subscription.
 */
interface ChosenCurrency {
  state: { data: { currency: WalletCurrency }; subscribe(listener: () => void): () => void };
}

const SUPPORTED_EXTENSIONS = [JettonExtension.CustomPayload, JettonExtension.NonTransferable].join(',');

/**
 * Amounts are strings in base units, hence the comparison with '0'. A row with balance '0' and a
 * lock of '500' is held.
 */
const isHeld = ({ balance, lock }: JettonBalance) => balance !== '0' || (lock && lock.amount !== '0');

/**
 * Turns { fiat: 2, usd: 3, ton: 0.5 } into { fiat: 0, usd: 3, ton: 0.5 }, which counts as pending
 * until a new price comes.
 */
const dropFiat = (rates: Record<string, TokenRate>) =>
  Object.fromEntries(Object.entries(rates).map(([master, rate]) => [master, withoutFiat(rate)]));

/** The wallet's jettons with their rates, and the rates of further jettons that others ask for. */
export class JettonsManager extends Manager<JettonsState> {
  static readonly INITIAL_STATE: JettonsState = {
    ...idleStatus,
    isLoaded: false,
    jettonBalances: [],
    jettonRates: {},
  };

  /**
   * Field initialisers run after `super`, so `this.state` already exists here.
   */
  private readonly loader = new Loader('JettonsManager', this.state, (status) => status);
  private readonly stopFollowingCurrency: () => void;

  constructor(
    persistPath: string,
    private readonly tonRawAddress: string,
    private readonly tonPrice: ChosenCurrency,
    private readonly tokenApproval: Pick<TokenApprovalManager, 'removeTokenStatus'>,
    private readonly skyvane: Pick<Skyvane, 'accounts' | 'blockchain' | 'rates'>,
    storage: KeyValueStorage,
  ) {
    super(JettonsManager.INITIAL_STATE, {
      storage,
      persistPath,
      document: 'jettons',
      storedFields: ['jettonBalances', 'jettonRates', 'ratesCurrency', 'isLoaded'],
      // Uses `this`, so it may run only after `super` has returned.
      rehydrated: ({ isLoaded, jettonBalances }) => {
        // Earlier releases don't say so.
        if (!isLoaded && jettonBalances.length > 0) this.state.set({ isLoaded: true });
        // The currency may have changed since the prices were stored.
        this.followCurrency();
      },
    });
    this.stopFollowingCurrency = tonPrice.state.subscribe(() => this.followCurrency());
  }

  async load(): Promise<void> {
    // Read once, because the user can choose another currency while the request is under way; the
    // reply must be judged by the currency it was asked in.
    const { currency } = this;
    await this.loader.load(
      () => this.fetchBalances(currency),
      ({ balances, prices }) => {
        // Must come before the new list is returned, since it compares the new names with those
        // still in the state.
        this.dropVerdictsOfRenamed(balances);
        const { jettonBalances } = this.state.data;
        return {
          isLoaded: true,
          jettonBalances: keepUnchangedItems(jettonBalances, balances, (jetton) => jetton.jettonAddress),
          ...this.mergeRates(prices, currency),
        };
      },
    );
    // The loader swallows failures, so only `error` tells of them. After a good reply in the
    // current currency, the rates still pending are those of jettons that the reply didn't
    // mention.
    const isAnswered = !this.state.data.error && currency === this.currency;
    if (isAnswered) await this.loadPendingRates();
  }

  reload(): Promise<void> {
    return this.loader.reload(() => this.load());
  }

  /** Never rejects: the last rate stays. */
  async loadRate(address: string): Promise<void> {
    const { currency } = this;
    try {
      // Inside the `try`, so that a malformed address ends as quietly as a failed request. The raw
      // form is also the key in the reply and in the state.
      const raw = Address.parse(address).toRaw();
      const { rates } = await this.skyvane.rates.getRates({
        tokens: raw,
        currencies: rateCurrencies(currency),
      });
      this.state.set(this.mergeRates([[raw, rates[raw]]], currency));
    } catch {}
  }

  getLoadedJetton(address: string | null | undefined): JettonBalanceModel | undefined {
    // Any valid form of the address finds the jetton; an empty or malformed one finds nothing.
    const raw = address && Address.isValid(address) && Address.parse(address).toRaw();
    return this.state.data.jettonBalances.find((jetton) => jetton.jettonAddress === raw);
  }

  reset(): Promise<void> {
    return this.erase();
  }

  destroy() {
    this.stopFollowingCurrency();
  }

  private get currency() {
    return this.tonPrice.state.data.currency;
  }

  /** After a change of currency, the balances bring no rates for vouchers and pools. */
  private loadPendingRates() {
    const pending = Object.entries(this.state.data.jettonRates).filter(([, rate]) => isFiatPending(rate));
    // `loadRate` never rejects, so one failure doesn't cut short the wait for the others.
    return Promise.all(pending.map(([master]) => this.loadRate(master)));
  }

  private async fetchBalances(currency: WalletCurrency) {
    const { balances: rows } = await this.skyvane.accounts.getAccountJettonsBalances({
      accountId: this.tonRawAddress,
      currencies: rateCurrencies(currency),
      supported_extensions: SUPPORTED_EXTENSIONS,
    });
    const balances = rows.filter(isHeld).map(toJettonBalanceModel);

    const usdt = getConfiguredAddress('usdt_jetton_master');
    if (usdt && !balances.some((jetton) => jetton.jettonAddress === usdt)) {
      // `loadRate` writes to the state itself, so this price doesn't pass through `prices`.
      // Neither request can fail the load; without a wallet address there is just no placeholder.
      const [jettonWallet] = await Promise.all([this.findJettonWallet(usdt), this.loadRate(usdt)]);
      if (jettonWallet) balances.push(createUsdtPlaceholder(usdt, jettonWallet));
    }

    // Taken from all rows, not only the held ones, so that a jetton with an empty balance has a
    // rate too.
    const prices = rows.map(({ jetton, price }) => [Address.parse(jetton.address).toRaw(), price] as const);
    return { balances, prices };
  }

  /** The address never changes, so it is asked for only while unknown. Undefined when that fails. */
  private async findJettonWallet(master: string) {
    // Balances are stored, so an address found once is known after a restart as well.
    const known = this.getLoadedJetton(master)?.walletAddress;
    if (known) {
      return known;
    }
    const reply = await this.skyvane.blockchain
      .execGetMethodForBlockchainAccount({
        accountId: master,
        methodName: 'get_wallet_address',
        args: [this.tonRawAddress],
      })
      .catch(() => undefined);
    return reply?.decoded.jetton_wallet_address;
  }

  /** Prices in a currency that is no longer chosen change nothing. */
  private mergeRates(prices: (readonly [string, TokenRates | undefined])[], currency: WalletCurrency) {
    if (currency !== this.currency) {
      return {};
    }
    const { jettonRates } = this.state.data;
    // Starts from a copy of all entries, so rates of jettons outside `prices` stay.
    const merged = { ...jettonRates };
    for (const [master, price] of prices) {
      // Without a price the last rate is looked at again: { fiat: 2 } stays, but after a change of
      // currency the same entry has fiat 0 and is deleted.
      const rate: TokenRate | undefined = price ? toTokenRate(price, currency) : merged[master];
      // The service has answered: a price that it didn't give in this currency isn't on its way.
      if (rate && !isFiatPending(rate)) merged[master] = rate;
      else delete merged[master];
    }
    return { jettonRates: keepUnchangedEntries(jettonRates, merged), ratesCurrency: currency };
  }

  /** No value may be printed under the sign of another currency. */
  private followCurrency() {
    const { currency } = this;
    if (this.state.data.ratesCurrency === currency) {
      return;
    }
    // Rates stored without a currency are taken to be in the current one and kept. Otherwise only
    // `fiat` and `diff_24h` are cleared; the USD and TON prices hold in any currency.
    this.state.set(({ jettonRates, ratesCurrency = currency }) => ({
      jettonRates: ratesCurrency === currency ? jettonRates : dropFiat(jettonRates),
      ratesCurrency: currency,
    }));
  }

  /** A token that the user accepted could rename itself to pass for another. */
  private dropVerdictsOfRenamed(balances: JettonBalanceModel[]) {
    const previous = new Map(this.state.data.jettonBalances.map((it) => [it.jettonAddress, it.metadata]));
    for (const { jettonAddress, metadata } of balances) {
      const before = previous.get(jettonAddress);
      // A jetton that wasn't in the last list has nothing to compare with, and a new image alone
      // doesn't count.
      if (before && (before.name !== metadata.name || before.symbol !== metadata.symbol)) {
        this.tokenApproval.removeTokenStatus(jettonAddress);
      }
    }
  }
}
