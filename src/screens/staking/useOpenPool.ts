/*
 * Returns a function that records the pool's name and address in analytics, then pushes its
 * details screen.
 */
import { useNavigation } from '@/navigation/useNavigation';
import { trackEvent } from '@/store/analytics';

/** Opens a pool's details. */
export function useOpenPool() {
  const nav = useNavigation();
  return (poolAddress: string, poolName: string) => {
    trackEvent('pool_open', { poolName, poolAddress });
    nav.push('StakingPoolDetails', { poolAddress });
  };
}
