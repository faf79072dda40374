import { Steezy, View } from '@verdane/uikit';
import { useRef, useState } from 'react';
import { openDAppsSearch } from '@/navigation/routes/open';
import { useNavigation } from '@/navigation/useNavigation';
import { useParams } from '@/navigation/useParams';
import { WebView } from '@/platform/web-view';
import type { WebViewHandle } from '@/platform/web-view/types';
import { admitPage } from '@/shared/web-view/admitPage';
import { getCorrectUrl, getUrlWithoutTonProxy } from '@/utils/ton-sites';
import { config } from '@/wallet/config/config';
import { BrowserMenu } from './BrowserMenu';
import { BrowserNavBar } from './BrowserNavBar';
import { LoadingBar } from './LoadingBar';
import { addParameters, removeParameters } from './own-parameters';

const ANALYTICS = 'utm_source=verdane';

/** The address that the browser was last told to open, and the page that it shows. */
function useBrowserPage() {
  const params = useParams<'DAppBrowser'>();
  const { url: asked, persistentQueryParams } = params;
  const parameters = persistentQueryParams ? `${ANALYTICS}&${persistentQueryParams}` : ANALYTICS;

  const start = (address: string) => {
    const url = getCorrectUrl(address);
    return { source: addParameters(url, parameters), url, title: '', progress: 0 };
  };
  const [page, setPage] = useState(() => ({ ...start(asked), loads: 0 }));
  const open = (address: string) => setPage(({ loads }) => ({ ...start(address), loads: loads + 1 }));

  // Whoever opens the browser while it is open gives it new parameters.
  const [opened, setOpened] = useState(params);
  if (opened !== params) {
    setOpened(params);
    open(asked);
  }

  const follow = ({ url, title, progress }: { url: string; title: string; progress: number }) =>
    setPage((current) => ({
      ...current,
      url: getUrlWithoutTonProxy(removeParameters(url, parameters)),
      title,
      progress,
    }));
  return { ...page, open, follow };
}

export function DAppBrowser() {
  const nav = useNavigation();
  const { disableSearchBar } = useParams<'DAppBrowser'>();
  const view = useRef<WebViewHandle>(null);
  const page = useBrowserPage();
  const [canGoBack, setCanGoBack] = useState(false);

  return (
    <View style={styles.screen}>
      <BrowserNavBar
        title={page.title}
        url={page.url}
        canGoBack={canGoBack}
        onBackPress={() => view.current?.goBack()}
        onClosePress={() => nav.goBack()}
        onTitlePress={disableSearchBar ? undefined : () => openDAppsSearch(page.url, page.open)}
        menu={<BrowserMenu url={page.url} onRefresh={() => view.current?.reload()} />}
      />
      <View style={styles.page}>
        <LoadingBar progress={page.progress} />
        <WebView
          key={page.loads}
          ref={view}
          url={page.source}
          shouldLoad={admitPage}
          onProgress={page.follow}
          onNavigate={(state) => setCanGoBack(state.canGoBack)}
          hasGestures
          isDebuggable={config.get('devmode_enabled')}
        />
      </View>
    </View>
  );
}

const styles = Steezy.create(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.backgroundPageAlternate },
  page: { flex: 1 },
}));
