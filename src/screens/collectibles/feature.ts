import { t } from '@/i18n/translator';
import type { Feature } from '@/navigation/feature';
import { late } from '@/navigation/late';
import { PlaceholderScreen } from '@/screens/placeholders/PlaceholderScreen';
import { PlaceholderSheet } from '@/screens/placeholders/PlaceholderSheet';
import { useDiamondsChecker } from '@/shared/diamonds/useDiamondsChecker';
import { useLoadExpiringDomains } from '@/shared/domains/expiring-domains';
import type { TokenApprovalStatus } from '@/wallet/managers/TokenApprovalManager';
import { useHaveNfts } from './useHaveNfts';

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
      component: PlaceholderScreen,
      getLabel: () => t('tab_collectibles'),
      icon: 'ic-purchases-28',
      useIsShown: useHaveNfts,
    },
  },
  screens: {
    MainStack: {
      Vouchers: { component: PlaceholderScreen },
    },
  },
  pages: {
    NFTItemDetails: { component: PlaceholderScreen },
    NFTSend: { component: PlaceholderScreen },
    RenewAllDomains: { component: PlaceholderScreen },
  },
  sheets: {
    APPEARANCE: { component: PlaceholderSheet },
    '/burn-vouchers': { component: PlaceholderSheet },
    '/suspicious-nft': {
      component: late(() => import('./SuspiciousNFTDetailsModal'), 'SuspiciousNFTDetailsModal'),
    },
  },
  tasks: { MainStack: [useDiamondsChecker], Tabs: [useLoadExpiringDomains] },
};
