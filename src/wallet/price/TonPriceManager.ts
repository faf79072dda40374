/*
 * Keeps one persisted state with Toncoin's rate, the time of its last load and the chosen
 * currency. `load` asks for rates in the currency of that moment and stores the reply unless a
 * newer one or a change of currency has overtaken it. Both a change by the user and the migration
 * go through `withCurrency`, which drops the figures that belonged to the former currency.
 */
import type { KeyValueStorage } from '@/platform/system/storage';
import { WalletCurrency } from '@/utils/amounts/currencies';
import { logger } from '@/utils/errors/logger';
import type { Skyvane } from '../indexer/Skyvane';
import { keepIfEqual } from '../state/keep-unchanged';
import { State } from '../state/State';
import { rateCurrencies, type TokenRate, toTokenRate, withoutFiat } from './token-rate';

export interface TonPriceState {
  ton: TokenRate;
  /** The last successful load, in milliseconds since 1970. */
  updatedAt: number;
  currency: WalletCurrency;
}

const LEGACY_CURRENCY_KEY = 'mainnet_default_primary_currency';

/** The price of Toncoin, and the currency in which the user sees values. */
export class TonPriceManager {
  readonly state: State<TonPriceState>;
  private readonly logger = logger.extend('TonPriceManager');
  private lastRequest = 0;
  /**
   * The number of the newest request whose reply was stored, not of the last one sent.
   */
  private lastAnswered = 0;

  constructor(
    private readonly skyvane: Pick<Skyvane, 'rates'>,
    private readonly storage: KeyValueStorage,
  ) {
    this.state = new State<TonPriceState>({
      ton: { fiat: 0, usd: 0, ton: 0, diff_24h: '' },
      updatedAt: Date.now(),
      currency: WalletCurrency.USD,
    }).persist({ storage, key: 'ton_price' });
  }

  async rehydrate(): Promise<void> {
    // Has to come first: `migrate` compares the old currency with the restored one, and clears the
    // restored price if they differ.
    await this.state.rehydrate();
    await this.migrate();
  }

  /** Never fails: the last price stays. */
  async load(): Promise<void> {
    this.logger.debug('Loading TON price');
    const request = ++this.lastRequest;
    // Remembered from before the request, because the user can switch while it is under way.
    const { currency } = this.state.data;
    try {
      const { rates } = await this.skyvane.rates.getRates({
        tokens: 'TON',
        currencies: rateCurrencies(currency),
      });
      // With requests 1 and 2 under way, a reply to 2 sets `lastAnswered` to 2, and 1 is then
      // ignored. If 1 answers first, both are stored in turn.
      const isStale = request < this.lastAnswered || currency !== this.state.data.currency;
      if (rates.TON && !isStale) {
        this.lastAnswered = request;
        const ton = keepIfEqual(this.state.data.ton, toTokenRate(rates.TON, currency));
        this.state.set({ ton, updatedAt: Date.now() });
      }
    } catch {}
  }

  /** The price in the new currency is unknown until the next `load`. */
  setFiatCurrency(currency: WalletCurrency): void {
    this.logger.debug('Setting fiat currency', currency);
    this.state.set(withCurrency(currency));
  }

  /** Takes over the currency that the older app stored. */
  async migrate(): Promise<void> {
    try {
      const stored = await this.storage.getItem(LEGACY_CURRENCY_KEY);
      const currency = Object.values(WalletCurrency).find((code) => code === stored);
      // The old key goes only after the state reports success; otherwise it stays, and the next
      // start tries again.
      if (currency && (await this.state.setAsync(withCurrency(currency)))) {
        await this.storage.removeItem(LEGACY_CURRENCY_KEY);
      }
    } catch {}
  }
}

/**
 * Choosing the same currency again changes nothing, so a known price isn't reset to 0.
 */
const withCurrency = (currency: WalletCurrency) => (data: TonPriceState) =>
  currency === data.currency ? {} : { currency, ton: withoutFiat(data.ton) };
