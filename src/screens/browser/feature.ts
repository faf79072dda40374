/*
 * Registers the browser's tab, screens, pages, link and start task with the app's navigation. The
 * screens are given as import functions, and the catalogue and the link handler are imported
 * inside the functions that use them, so loading this module doesn't load theirs. The route types
 * declared first describe the parameters of the screens named in the object below.
 */
import { t } from '@/i18n/translator';
import type { Feature } from '@/navigation/feature';
import { late } from '@/navigation/late';
import { trackEvent } from '@/store/analytics';
import { useAfterStart } from '@/store/useAfterStart';
import type { StackParams } from '@/utils/routes';
import { useWallet } from '@/wallet/hooks/WalletContext';

/**
 * Merges into the interface of that module and exists for the type checker only. The names here
 * have to match the keys under `tabs`, `screens` and `pages`.
 */
declare module '@/utils/routes' {
  interface Routes {
    BrowserStack: StackParams<'Explore' | 'Category'>;
    Explore: { initialCategory?: string };
    Category: { categoryId: string };
    HoldersWebView: { path?: string };
    WebView: { webViewUrl: string };
    DAppBrowser: { url: string; persistentQueryParams?: string; disableSearchBar?: boolean };
    DAppsSearch: { initialQuery?: string; onOpenUrl?(url: string): void };
  }
}

/** Watch-only and signer wallets can't connect to apps. */
function useCanBrowse() {
  const wallet = useWallet();
  // Without a wallet both sides are true, since `!undefined` is true, so the tab is shown then
  // too.
  return !wallet?.isWatchOnly && !wallet?.isSigner;
}

function useFetchPopularApps() {
  useAfterStart(async () => {
    const { useAppsListStore } = await import('./apps-list');
    await useAppsListStore.getState().actions.fetchPopularApps();
  });
}

export const browserFeature: Feature = {
  tabs: {
    BrowserStack: {
      stack: { initialRouteName: 'Explore' },
      // A function, so that the text is looked up when the label is needed and not once when the
      // module loads.
      getLabel: () => t('tab_browser'),
      icon: 'ic-explore-28',
      useIsShown: useCanBrowse,
      onPress: () => trackEvent('browser_open'),
    },
  },
  screens: {
    BrowserStack: {
      Explore: {
        component: late(() => import('./DAppsExplore/DAppsExplore'), 'DAppsExplore', { prefetch: true }),
      },
      Category: { component: late(() => import('./DAppsCategory/DAppsCategory'), 'DAppsCategory') },
    },
    MainStack: {
      HoldersWebView: {
        component: late(() => import('./HoldersWebView/HoldersWebView'), 'HoldersWebView'),
        options: { gestureEnabled: false },
      },
    },
  },
  pages: {
    WebView: {
      component: late(() => import('./WebView/WebView'), 'WebView'),
      options: { presentation: 'fullScreenModal', gestureEnabled: false },
    },
    DAppBrowser: {
      component: late(() => import('./DAppBrowser/DAppBrowser'), 'DAppBrowser'),
      options: { presentation: 'fullScreenModal' },
    },
    DAppsSearch: {
      component: late(() => import('./DAppsSearch/DAppsSearch'), 'DAppsSearch'),
      options: { presentation: 'fullScreenModal', animation: 'fade' },
    },
  },
  links: { '/dapp/:appUrl': async (request) => (await import('./openDAppLink')).openDAppLink(request) },
  tasks: { Tabs: [useFetchPopularApps] },
};
