import { useFiatValue } from '@/shared/tokens/useTokenPrice';
import { CryptoCurrencies } from '@/utils/amounts/currencies';
import { useBalancesState } from '@/wallet/hooks';

/** The Toncoin that the current wallet can spend, and its worth. Until `isLoaded` the amount is a placeholder. */
export function useWalletInfo() {
  const ton = useBalancesState((balances) => balances.ton);
  const isLoaded = useBalancesState((balances) => balances.isLoaded);
  const tokenPrice = useFiatValue(CryptoCurrencies.Ton, ton);
  return { amount: tokenPrice.amount, tokenPrice, isLoaded };
}
