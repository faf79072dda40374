import { BigNumber, type NanoValue, type PlainValue, type PrintedAmount, toBN } from './amount';
import { FiatCurrencySymbolsConfig } from './currencies';
import { type NumberFormat, readNumber, THIN_SPACE } from './number-format';
import { fromNano, toNano } from './units';

interface Settings {
  /** Fraction digits to keep when the caller names none. */
  getDefaultDecimals?: (value: BigNumber) => number;
  getLocaleFormat?: () => NumberFormat;
}

export interface FormatOptions {
  /** Fraction digits to keep; amounts from 1000 on show two all the same. */
  decimals?: number | null;
  /** A code with a symbol of its own, or any other text. */
  currency?: string;
  currencySeparator?: 'thin' | 'wide';
  withPositivePrefix?: boolean;
  /** Leaves the minus sign out. */
  absolute?: boolean;
  /** Takes the place of the sign and of a symbol that stands in front. */
  prefix?: string;
  /** Takes the place of the currency at the end. */
  postfix?: string;
  /** Keeps to `decimals` from 1000 on as well. */
  forceRespectDecimalPlaces?: boolean;
  /** Shows two fraction digits below 1000 as well. */
  ignoreZeroTruncate?: boolean;
  /** Shows every digit where two would be shown. */
  withoutTruncate?: boolean;
}

export interface NanoFormatOptions extends FormatOptions {
  /** The token's decimals, 9 if absent. */
  decimals?: number;
  /** Fraction digits to keep. */
  formatDecimals?: number;
}

/** Writes amounts for people. Digits are cut off, never rounded up: nobody reads of money that isn't there. */
export class AmountFormatter {
  static readonly sign = { minus: '−', plus: '+' };
  static readonly toNano = toNano;
  static readonly fromNanoStatic = fromNano;

  readonly spaces = { thin: THIN_SPACE, wide: ' ' };
  readonly fromNano = fromNano;
  readonly toBN = toBN;

  private readonly getDefaultDecimals: (value: BigNumber) => number;
  private readonly getLocaleFormat: () => NumberFormat;

  constructor({
    getDefaultDecimals = () => 2,
    getLocaleFormat = () => ({ decimalSeparator: '.', groupingSeparator: ',' }),
  }: Settings = {}) {
    this.getDefaultDecimals = getDefaultDecimals;
    this.getLocaleFormat = getLocaleFormat;
  }

  isNegative(value: PlainValue | NanoValue) {
    return toBN(value).isLessThan(0);
  }

  format(value: PlainValue = 0, options: FormatOptions = {}) {
    const { prefix, postfix } = options;
    const amount = toBN(value);
    const decimals = options.decimals ?? this.getDefaultDecimals(amount);
    const currency = this.placeCurrency(options);

    const start = prefix ? prefix + THIN_SPACE : this.chooseSign(amount, options) + currency.start;
    const end = postfix ? this.spaces.wide + postfix : currency.end;
    return (start + this.writeDigits(amount.abs(), decimals, options) + end) as PrintedAmount;
  }

  formatNano(value: NanoValue = 0n, { decimals, formatDecimals, ...options }: NanoFormatOptions = {}) {
    return this.format(fromNano(value, decimals), { ...options, decimals: formatDecimals });
  }

  /** Reads a printed number that has no sign and no currency. */
  parseFormatted(text: PrintedAmount) {
    return readNumber(text, this.getLocaleFormat());
  }

  private chooseSign(amount: BigNumber, { absolute, withPositivePrefix }: FormatOptions) {
    if (amount.isLessThan(0)) {
      return absolute ? '' : AmountFormatter.sign.minus + THIN_SPACE;
    }
    return withPositivePrefix && !amount.isZero() ? AmountFormatter.sign.plus + THIN_SPACE : '';
  }

  private placeCurrency({ currency, currencySeparator = 'thin' }: FormatOptions) {
    if (!currency) {
      return { start: '', end: '' };
    }
    const space = this.spaces[currencySeparator];
    // Tokens bring names of their own, "constructor" among them.
    const known = Object.hasOwn(FiatCurrencySymbolsConfig, currency)
      ? FiatCurrencySymbolsConfig[currency]
      : undefined;
    return known?.side === 'start'
      ? { start: known.symbol + space, end: '' }
      : { start: '', end: space + (known?.symbol ?? currency) };
  }

  private writeDigits(amount: BigNumber, decimals: number, options: FormatOptions) {
    const { decimalSeparator, groupingSeparator } = this.getLocaleFormat();
    const format = { decimalSeparator, groupSeparator: groupingSeparator, groupSize: 3 };

    if (options.forceRespectDecimalPlaces || (!options.ignoreZeroTruncate && amount.isLessThan(1000))) {
      return amount.dp(decimals, BigNumber.ROUND_DOWN).toFormat(format);
    }
    return options.withoutTruncate
      ? amount.toFormat(format)
      : amount.toFormat(2, BigNumber.ROUND_DOWN, format);
  }
}
