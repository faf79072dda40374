/*
 * Registers the token screens and the details sheet with the navigation, types their params and
 * hooks the chart preload into `Tabs`.
 */
import type { Feature } from '@/navigation/feature';
import { late } from '@/navigation/late';
import type { JettonPreview } from '@/wallet/indexer/replies/fields';
import type { NftItem } from '@/wallet/indexer/replies/nfts';
import { usePreloadChart } from './Chart/chart-data';

/**
 * Merges into the shared `Routes` type. The names must match the keys registered below.
 */
declare module '@/utils/routes' {
  interface Routes {
    Wallet: { currency?: string };
    Jetton: { jettonAddress: string };
    Inscription: { ticker: string; type: string };
    ManageTokens: { initialTab?: 'tokens' | 'collectibles' | 'inscriptions' };
    TokenDetails: { jetton?: JettonPreview; nft?: NftItem | string };
  }
}

// One script for all, so that prefetching one screen brings the others.
const load = () => import('./entry');

/**
 * The second argument of `late` names an export of './entry', so renaming one there means changing
 * it here.
 */
export const tokensFeature: Feature = {
  screens: {
    MainStack: {
      Wallet: { component: late(load, 'ToncoinScreen', { prefetch: true }) },
      Jetton: { component: late(load, 'Jetton') },
      Inscription: { component: late(load, 'InscriptionScreen') },
      ManageTokens: { component: late(load, 'ManageTokens'), options: { gestureEnabled: false } },
    },
  },
  sheets: {
    TokenDetails: { component: late(load, 'TokenDetails') },
  },
  tasks: { Tabs: [usePreloadChart] },
};
