import { toBN } from '@/utils/amounts/amount';
import { formatter } from '@/utils/amounts/formatter';
import { useRates, useWalletCurrency } from '@/wallet/hooks/prices';
import { useWallet } from '@/wallet/hooks/WalletContext';
import { useBalancesState, useJettons, useStakingState, useTokenApproval } from '@/wallet/hooks/wallet-state';

/** What the current wallet is worth. It is printed in TON while there is no fiat rate, rather than as zero. */
export function useWalletTotal() {
  const wallet = useWallet();
  const currency = useWalletCurrency();
  // The totals are computed from these.
  useBalancesState();
  useJettons();
  useStakingState();
  useTokenApproval();
  useRates();

  const { totalTon = 0, totalFiat = 0 } = wallet ?? {};
  const printedTotal = toBN(totalFiat).isZero()
    ? formatter.format(totalTon, { currency: 'TON' })
    : formatter.format(totalFiat, { currency });
  return { totalTon, printedTotal };
}
