/*
 * Filters the wallet's jettons in two steps: liquid staking jettons are taken out first, then the
 * rest is split by the approval verdicts.
 */
import { useMemo } from 'react';
import { useJettons, useStakingState, useTokenApproval } from '@/wallet/hooks';
import { getStakingJettons } from '@/wallet/managers/staking-pools';
import { isJettonEnabled } from '@/wallet/managers/token-visibility';

/** The current wallet's jettons, split into visible and hidden. Liquid staking jettons are in neither unless asked for. */
export function useJettonBalances(includeStaking = false) {
  const jettonBalances = useJettons((state) => state.jettonBalances);
  const tokens = useTokenApproval((state) => state.tokens);
  const pools = useStakingState((state) => state.pools);

  // Keeps the same object until an input changes, so callers can depend on its identity.
  return useMemo(() => {
    const leftOut = includeStaking ? [] : getStakingJettons({ pools });
    const jettons = jettonBalances.filter(({ jettonAddress }) => !leftOut.includes(jettonAddress));
    // Both lists use the same test, once negated, so each remaining jetton lands in exactly one.
    return {
      enabled: jettons.filter((jetton) => isJettonEnabled(jetton, tokens)),
      disabled: jettons.filter((jetton) => !isJettonEnabled(jetton, tokens)),
    };
  }, [jettonBalances, tokens, pools, includeStaking]);
}
