/*
 * Declares the staking routes with their parameters and ties them, and three link paths, to lazily
 * imported code. Screens and link handlers share one loader, so a link brings in the same script
 * as the screen it leads to.
 */
import type { Feature } from '@/navigation/feature';
import { late } from '@/navigation/late';
import type { StakingTransactionType } from '@/shared/staking/usePoolInfo';
import type { TypedAmount } from '@/utils/amounts/amount';

declare module '@/utils/routes' {
  interface Routes {
    Staking: undefined;
    StakingPools: { providerId: string };
    StakingPoolDetails: { poolAddress: string };
    /** With an amount, in TON, it opens on the confirm step. */
    StakingSend: {
      poolAddress: string;
      transactionType: StakingTransactionType;
      amount?: TypedAmount;
    };
  }
}

// One script for all, so that prefetching one screen brings the others.
const load = () => import('./entry');

/**
 * Each link handler awaits the import before it passes the request on, so a failed import rejects
 * the handler's promise.
 */
export const stakingFeature: Feature = {
  screens: {
    MainStack: {
      Staking: { component: late(load, 'Staking', { prefetch: true }) },
      StakingPools: { component: late(load, 'StakingPools') },
      StakingPoolDetails: { component: late(load, 'StakingPoolDetails') },
    },
  },
  pages: {
    StakingSend: { component: late(load, 'StakingSend') },
  },
  links: {
    '/staking': async (request) => (await load()).openStakingLink(request),
    '/pool/:address': async (request) => (await load()).openPoolLink(request),
    '/confirm-withdrawal/:address': async (request) => (await load()).openConfirmWithdrawalLink(request),
  },
};
