/*
 * Shows a web page under a navigation bar and connects it to the wallet. The page state holds two
 * addresses: the source that PageView is told to load, with the browser's own parameters, and the
 * url for everything else, without them. Progress events from PageView update the url, and the
 * app's name, the bridge and the menu follow it. Back and refresh go the other way, through the
 * ref that the bridge shares with PageView.
 */
import { Steezy, View } from '@verdane/uikit';
import { useState } from 'react';
import { t } from '@/i18n/translator';
import { openDAppsSearch } from '@/navigation/routes/open';
import { useNavigation } from '@/navigation/useNavigation';
import { useParams } from '@/navigation/useParams';
import { admitPage } from '@/shared/web-view/admitPage';
import { PageView } from '@/shared/web-view/PageView';
import { Toast } from '@/store/toast';
import { getConnectedAppByUrl } from '@/tonconnect/connected-apps/lookups';
import { findByUrl } from '@/tonconnect/connected-apps/records';
import { useConnectedAppsStore } from '@/tonconnect/connected-apps/store';
import { getCorrectUrl, getUrlWithoutTonProxy } from '@/utils/links/ton-sites';
import { useWallet } from '@/wallet/hooks';
import { useAppsListStore } from '../apps-list';
import { getSearchQuery } from '../search-engines';
import { useDAppBridge } from '../useDAppBridge';
import { BrowserMenu } from './BrowserMenu';
import { BrowserNavBar } from './BrowserNavBar';
import { LoadingBar } from './LoadingBar';
import { addParameters, removeParameters } from './own-parameters';

/**
 * Goes onto each address opened here, ahead of the parameters that the route may bring.
 */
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
  // loads is the key of PageView, so raising it mounts a fresh web view. Even the address that is
  // already open is loaded anew.
  const open = (address: string) => setPage(({ loads }) => ({ ...start(address), loads: loads + 1 }));

  // Whoever opens the browser while it is open gives it new parameters.
  const [opened, setOpened] = useState(params);
  // Compares by identity during render, so React starts over with the new page before it shows the
  // old one. setOpened has to go with open: without it the condition would stay true and the
  // renders would never end.
  if (opened !== params) {
    setOpened(params);
    open(asked);
  }

  // Leaves source and loads alone: a page that navigates by itself must not be loaded a second
  // time by the change of state.
  const follow = ({ url, title, progress }: { url: string; title: string; progress: number }) =>
    setPage((current) => ({
      ...current,
      url: getUrlWithoutTonProxy(removeParameters(url, parameters)),
      title,
      progress,
    }));
  return { ...page, open, follow };
}

/** The name by which the wallet knows the page's app: a look-alike has none. */
function useAppName(url: string) {
  const wallet = useWallet();
  // A connected app's name wins over the catalogue's. With neither, the result is undefined and
  // the bar falls back on the page's own title.
  const connectedApp = useConnectedAppsStore((state) => getConnectedAppByUrl(wallet, url, state));
  const popularApp = useAppsListStore(({ appsList }) => findByUrl(appsList, url));
  return (connectedApp ?? popularApp)?.name;
}

/** The app's own browser. Its pages reach the wallet over TON Connect. */
export function DAppBrowser() {
  const nav = useNavigation();
  const wallet = useWallet();
  const { disableSearchBar } = useParams<'DAppBrowser'>();
  const page = useBrowserPage();
  const appName = useAppName(page.url);
  // Given the shown address, so the bridge moves along when the page goes elsewhere.
  const bridge = useDAppBridge(page.url);
  const [canGoBack, setCanGoBack] = useState(false);

  // On a results page the search starts from the query, elsewhere from the address. What is picked
  // there comes back through page.open, without new route parameters.
  const openSearch = () => openDAppsSearch(getSearchQuery(page.url) ?? page.url, page.open);
  const mute = () => {
    Toast.success(t('notifications.muted'));
    bridge.unsubscribeFromNotifications();
  };

  return (
    <View style={styles.screen}>
      <BrowserNavBar
        title={appName ?? page.title}
        url={page.url}
        connectedAddress={bridge.isConnected ? wallet?.bounceableAddress : undefined}
        canGoBack={canGoBack}
        onBackPress={() => bridge.ref.current?.goBack()}
        onClosePress={() => nav.goBack()}
        onTitlePress={disableSearchBar ? undefined : openSearch}
        menu={
          <BrowserMenu
            url={page.url}
            onRefresh={() => bridge.ref.current?.reload()}
            onMute={bridge.notificationsEnabled ? mute : undefined}
            onDisconnect={bridge.isConnected ? bridge.disconnect : undefined}
          />
        }
      />
      <View style={styles.page}>
        <LoadingBar progress={page.progress} />
        <PageView
          key={page.loads}
          ref={bridge.ref}
          url={page.source}
          script={bridge.script}
          shouldLoad={admitPage}
          onMessage={bridge.onMessage}
          onProgress={page.follow}
          onNavigate={(state) => setCanGoBack(state.canGoBack)}
          startsMedia={false}
          isDark={false}
          hasGestures
          cover="none"
          showsErrorPages
        />
      </View>
    </View>
  );
}

const styles = Steezy.create(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.backgroundPageAlternate },
  page: { flex: 1 },
}));
