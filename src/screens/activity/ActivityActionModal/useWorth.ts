import { useTokenPrice } from '@/shared/tokens/useTokenPrice';
import { toBN } from '@/utils/amounts/amount';
import { CryptoCurrencies } from '@/utils/amounts/currencies';
import { fromNano } from '@/utils/amounts/units';
import type { ActionAmount } from '@/wallet/activity/types';
import { useWalletCurrency } from '@/wallet/hooks/prices';

type PricedAmount = Pick<ActionAmount, 'value' | 'decimals' | 'jettonAddress'>;

/** What an amount of a jetton, or else of TON, is worth today. Without a rate, or an amount, that is 0. */
export function useWorth(amount?: PricedAmount | null) {
  const units = fromNano(amount?.value, amount?.decimals);
  const price = useTokenPrice(amount?.jettonAddress ?? CryptoCurrencies.Ton, units);
  const currency = useWalletCurrency();
  return { inTon: price.totalTon, inFiat: toBN(units).times(price.fiat), currency };
}
