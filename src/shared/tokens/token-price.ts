import { asPlainAmount, type PlainAmount, type PrintedAmount, toBN } from '@/utils/amounts/amount';
import { CryptoCurrencies, type WalletCurrency } from '@/utils/amounts/currencies';
import { formatter } from '@/utils/amounts/formatter';
import { toLocaleNumber } from '@/utils/amounts/number-format';
import { Address } from '@/wallet/address/Address';
import { isFiatPending, type TokenRate } from '@/wallet/price/token-rate';

interface FiatDiff {
  /** False for a token without a price. */
  percent: string | false;
  /** Without its minus sign; "-" when the change is unknown. */
  percentAbs: string;
  color: 'accentPositive' | 'accentNegative' | 'foregroundSecondary';
  trend: 'positive' | 'negative' | 'unknown';
}

/** A token's unit prices and the worth of an amount of it, for display. What isn't known is 0. */
export interface TokenPrice {
  amount: PlainAmount;
  ton: number;
  usd: number;
  fiat: number;
  totalTon: number;
  totalFiat: number;
  /** The change over 24 hours. */
  fiatDiff: FiatDiff;
  formatted: Record<'ton' | 'totalTon' | 'fiat' | 'totalFiat', PrintedAmount>;
  /** The token has a price, but it hasn't arrived in this currency: show a skeleton in place of the zeros. */
  isFiatPending: boolean;
}

const { Ton, TonLocked, TonRestricted } = CryptoCurrencies;

function getRateKey(token: string) {
  if (token === TonLocked || token === TonRestricted) {
    return Ton;
  }
  return Address.isValid(token) ? Address.parse(token).toRaw() : token;
}

function getFiatDiff(diff: string | undefined, hasPrice: boolean): FiatDiff {
  if (diff === undefined) {
    return { percent: hasPrice && '-', percentAbs: '-', color: 'foregroundSecondary', trend: 'unknown' };
  }
  const percent = toLocaleNumber(diff);
  const isPositive = diff.startsWith('+') || diff === '0';
  return {
    percent: hasPrice && percent,
    percentAbs: percent.replace(/[-–−]/, ''),
    color: isPositive ? 'accentPositive' : 'accentNegative',
    trend: isPositive ? 'positive' : 'negative',
  };
}

/** `token` is a `CryptoCurrencies` code, or a jetton master's address in any form. */
export function getTokenPrice(
  rates: Partial<Record<string, TokenRate>>,
  currency: WalletCurrency,
  token: string,
  amount: PlainAmount | '' = '',
): TokenPrice {
  const key = getRateKey(token);
  const isToncoin = key === Ton;
  const { ton = 0, usd = 0, fiat = 0, diff_24h } = rates[key] ?? {};
  const totalTon = toBN(amount).times(ton);
  const totalFiat = toBN(amount).times(fiat);

  return {
    amount: amount || asPlainAmount('0'),
    ton,
    usd,
    fiat,
    totalTon: totalTon.toNumber(),
    totalFiat: totalFiat.toNumber(),
    // A jetton's rate has an empty change where the indexer gave none.
    fiatDiff: getFiatDiff(isToncoin ? diff_24h : diff_24h || undefined, ton !== 0),
    formatted: {
      ton: formatter.format(ton, { currency: 'TON' }),
      totalTon: formatter.format(totalTon, { currency: 'TON' }),
      fiat: formatter.format(fiat, { currency }),
      totalFiat: formatter.format(totalFiat, { currency }),
    },
    isFiatPending: isToncoin ? fiat === 0 : isFiatPending({ fiat, ton }),
  };
}
