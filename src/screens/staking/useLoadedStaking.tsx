import { type ReactNode, useEffect, useState } from 'react';
import { t } from '@/i18n/translator';
import { useNavigation } from '@/navigation/useNavigation';
import { LoadNotice } from '@/shared/components/LoadNotice';
import { Toast } from '@/store/toast';
import { useEffectEvent } from '@/utils/hooks/useEffectEvent';
import { useWallet } from '@/wallet/hooks/WalletContext';
import { useStakingState } from '@/wallet/hooks/wallet-state';
import type { StakingState } from '@/wallet/managers/StakingManager';

/**
 * Loads the staking state while something is missing in it. Returns what to show meanwhile; nothing once the indexer
 * has answered.
 */
export function useStakingLoad(isMissing: boolean, onAbsent?: () => void): ReactNode {
  const wallet = useWallet();
  const [status, setStatus] = useState<'open' | 'failed' | 'answered'>('open');
  // What a later refresh drops is asked for again.
  if (!isMissing && status !== 'open') setStatus('open');
  const isLoading = isMissing && status === 'open';

  const finish = useEffectEvent((hasAnswer: boolean) => {
    if (!isMissing) return;
    setStatus(hasAnswer ? 'answered' : 'failed');
    if (hasAnswer) onAbsent?.();
  });
  useEffect(() => {
    if (!isLoading || !wallet) return;
    let isCurrent = true;
    wallet.staking.load().then((hasAnswer) => isCurrent && finish(hasAnswer));
    return () => {
      isCurrent = false;
    };
  }, [isLoading, wallet]);

  if (!isMissing || status === 'answered') return null;
  return <LoadNotice hasFailed={status === 'failed'} onRetry={() => setStatus('open')} />;
}

/** A pool or a provider, and until it is there what to show. Without such a one the screen closes. */
export function useLoadedStaking<Part>(
  find: (state: StakingState, id: string) => Part | undefined,
  id: string,
): [part: Part | undefined, notice: ReactNode] {
  const nav = useNavigation();
  const part = useStakingState((state) => find(state, id), [id]);
  const notice = useStakingLoad(part === undefined, () => {
    Toast.fail(t('staking.not_exists'));
    nav.goBack();
  });
  return [part, notice];
}
