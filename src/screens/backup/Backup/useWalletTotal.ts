import { useHideableFormatter } from '@/shared/privacy/useHideableFormatter';
import { toBN } from '@/utils/amounts/amount';
import { useRates, useWalletCurrency } from '@/wallet/hooks/prices';
import { useWallet } from '@/wallet/hooks/WalletContext';
import { useBalancesState, useJettons, useStakingState, useTokenApproval } from '@/wallet/hooks/wallet-state';

/** What the current wallet is worth. It is printed in TON while there is no fiat rate, rather than as zero. */
export function useWalletTotal() {
  const wallet = useWallet();
  const currency = useWalletCurrency();
  const { format } = useHideableFormatter();
  // The totals are computed from these.
  useBalancesState();
  useJettons();
  useStakingState();
  useTokenApproval();
  useRates();

  const { totalTon = 0, totalFiat = 0 } = wallet ?? {};
  const printedTotal = toBN(totalFiat).isZero()
    ? format(totalTon, { currency: 'TON' })
    : format(totalFiat, { currency });
  return { totalTon, printedTotal };
}
