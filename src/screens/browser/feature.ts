import { t } from '@/i18n/translator';
import type { Feature } from '@/navigation/feature';
import { PlaceholderScreen } from '@/screens/placeholders/PlaceholderScreen';
import type { StackParams } from '@/utils/routes';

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

export const browserFeature: Feature = {
  tabs: {
    BrowserStack: {
      stack: { initialRouteName: 'Explore' },
      getLabel: () => t('tab_browser'),
      icon: 'ic-explore-28',
    },
  },
  screens: {
    BrowserStack: {
      Explore: { component: PlaceholderScreen },
      Category: { component: PlaceholderScreen },
    },
    MainStack: {
      HoldersWebView: { component: PlaceholderScreen, options: { gestureEnabled: false } },
    },
  },
  pages: {
    WebView: {
      component: PlaceholderScreen,
      options: { presentation: 'fullScreenModal', gestureEnabled: false },
    },
    DAppBrowser: { component: PlaceholderScreen, options: { presentation: 'fullScreenModal' } },
    DAppsSearch: {
      component: PlaceholderScreen,
      options: { presentation: 'fullScreenModal', animation: 'fade' },
    },
  },
};
