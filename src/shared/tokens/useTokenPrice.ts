import { useCallback, useMemo } from 'react';
import type { PlainAmount } from '@/utils/amounts/amount';
import { CryptoCurrencies, Decimals } from '@/utils/amounts/currencies';
import { formatAmount } from '@/utils/amounts/shorten';
import { useRates, useWalletCurrency } from '@/wallet/hooks';
import { getTokenPrice, type TokenPrice } from './token-price';

export interface FiatValue extends TokenPrice {
  symbol: string;
  decimals: number;
}

/** For a screen that prices several tokens. Like the other two hooks, it reads the loaded rates and never fetches. */
export function useGetTokenPrice() {
  const rates = useRates();
  const currency = useWalletCurrency();
  return useCallback(
    (token: string, amount?: PlainAmount | '') => getTokenPrice(rates, currency, token, amount),
    [rates, currency],
  );
}

export function useTokenPrice(token: string, amount?: PlainAmount | ''): TokenPrice {
  const getPrice = useGetTokenPrice();
  return useMemo(() => getPrice(token, amount), [getPrice, token, amount]);
}

const getDecimals = (token: string) =>
  Decimals[Object.values(CryptoCurrencies).find((code) => code === token) ?? CryptoCurrencies.Ton];

/** Prices the amount after cutting it to the token's decimals, which the caller gives for a jetton. */
export function useFiatValue(
  token: string,
  amount: PlainAmount | '',
  decimals = getDecimals(token),
  symbol = 'TON',
): FiatValue {
  const price = useTokenPrice(token, formatAmount(amount, decimals));
  return useMemo(() => ({ ...price, symbol, decimals }), [price, symbol, decimals]);
}
