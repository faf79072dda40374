/*
 * Describes the collectibles feature to the navigation: its tab, stack screen, pages and sheets,
 * and two hooks that are registered as tasks. Components go through `late`, which takes a callback
 * that imports the module and the name of the export to show. The tab asks for a prefetch as well,
 * and `useHaveNfts` decides whether it is shown.
 */
import { t } from '@/i18n/translator';
import type { Feature } from '@/navigation/feature';
import { late } from '@/navigation/late';
import { useLoadExpiringDomains } from '@/shared/collectibles/expiring-domains';
import type { TokenApprovalStatus } from '@/wallet/managers/TokenApprovalManager';
import { useDiamondsChecker } from './useDiamondsChecker';
import { useHaveNfts } from './useHaveNfts';

/**
 * Merges these routes into the shared `Routes`, so that parameters are checked where a route is
 * opened. It exists for the type checker alone and leaves nothing at run time.
 */
declare module '@/utils/routes' {
  interface Routes {
    APPEARANCE: { selectedAccentNFTAddress?: string };
    Collectibles: undefined;
    Vouchers: undefined;
    NFTItemDetails: { keyPair: { address: string; currency?: string } };
    NFTSend: { nftAddress: string };
    RenewAllDomains: undefined;
    '/burn-vouchers': { max?: boolean };
    '/suspicious-nft': {
      handleNewApproveStatus(status: TokenApprovalStatus): () => void;
      isApprovedNow: boolean;
    };
  }
}

export const collectiblesFeature: Feature = {
  tabs: {
    Collectibles: {
      component: late(() => import('./Collectibles/Collectibles'), 'Collectibles', { prefetch: true }),
      // A function, so the text is looked up at each call and not once on import.
      getLabel: () => t('tab_collectibles'),
      icon: 'ic-purchases-28',
      useIsShown: useHaveNfts,
    },
  },
  screens: {
    MainStack: {
      Vouchers: { component: late(() => import('./Vouchers/NotCoinVouchers'), 'NotCoinVouchers') },
    },
  },
  pages: {
    NFTItemDetails: { component: late(() => import('./NFT/NFT'), 'NFT') },
    NFTSend: { component: late(() => import('./NFTSend/NFTSend'), 'NFTSend') },
    RenewAllDomains: {
      component: late(() => import('./domains/RenewAllDomainModal'), 'RenewAllDomainModal'),
    },
  },
  sheets: {
    APPEARANCE: { component: late(() => import('./Appearance/AppearanceModal'), 'AppearanceModal') },
    '/burn-vouchers': { component: late(() => import('./Vouchers/BurnVouchersModal'), 'BurnVouchersModal') },
    '/suspicious-nft': {
      component: late(() => import('./SuspiciousNFTDetailsModal'), 'SuspiciousNFTDetailsModal'),
    },
  },
  tasks: { MainStack: [useDiamondsChecker], Tabs: [useLoadExpiringDomains] },
};
