import type { WalletCurrency } from '@/utils/amounts/currencies';
import type { TokenRates } from '../indexer/replies/fields';

/** The price of one token. A price that isn't known is 0. */
export interface TokenRate {
  /** In the chosen currency. */
  fiat: number;
  usd: number;
  ton: number;
  /** In the chosen currency, as the rates service writes it: "+1.25%". */
  diff_24h: string;
}

/** The `currencies` to ask for, so that the reply fills a `TokenRate`. */
export const rateCurrencies = (currency: WalletCurrency) => `TON,USD,${currency.toUpperCase()}`;

export function toTokenRate({ prices, diff_24h }: TokenRates, currency: WalletCurrency): TokenRate {
  const code = currency.toUpperCase();
  return {
    fiat: prices[code] ?? 0,
    usd: prices.USD ?? 0,
    ton: prices.TON ?? 0,
    diff_24h: diff_24h[code] ?? '',
  };
}

/** What still holds of a rate once another currency is chosen. */
export const withoutFiat = (rate: TokenRate): TokenRate => ({ ...rate, fiat: 0, diff_24h: '' });

/** The jetton has a price, but it hasn't arrived in the chosen currency. */
export const isFiatPending = ({ fiat, ton }: Pick<TokenRate, 'fiat' | 'ton'>) => fiat === 0 && ton !== 0;
