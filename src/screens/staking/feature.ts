import type { Feature } from '@/navigation/feature';
import { PlaceholderScreen } from '@/screens/placeholders/PlaceholderScreen';

declare module '@/utils/routes' {
  interface Routes {
    Staking: undefined;
    StakingPools: { providerId: string };
    StakingPoolDetails: { poolAddress: string };
    StakingSend: { poolAddress: string; transactionType: string; amount?: string };
  }
}

export const stakingFeature: Feature = {
  screens: {
    MainStack: {
      Staking: { component: PlaceholderScreen },
      StakingPools: { component: PlaceholderScreen },
      StakingPoolDetails: { component: PlaceholderScreen },
    },
  },
  pages: {
    StakingSend: { component: PlaceholderScreen },
  },
};
