import { Steezy, View } from '@verdane/uikit';
import { type ReactNode, useRef, useState } from 'react';
import { t } from '@/i18n/translator';
import { useTheme } from '@/legacy-uikit/theme/ThemeProvider';
import { WebView } from '@/platform/views/web-view';
import type { WebViewProps } from '@/platform/views/web-view/types';
import { config } from '@/wallet/config/config';
import { LoadNotice } from '../components/LoadNotice';

/** What hides a page while it loads, and for how many milliseconds longer. */
const covers = { spinner: 500, blank: 300, none: 0 };

type LoadState = 'loading' | 'loaded' | 'failed';

interface PageViewProps extends Omit<WebViewProps, 'style'> {
  cover?: keyof typeof covers;
  /** A page that comes with an error status is shown, as browsers do. */
  showsErrorPages?: boolean;
  /** Stands above the page until it has loaded, if only the page itself leads out from then on. */
  wayOut?: ReactNode;
}

/** A page in the app's look. One that fails says so, and is tried again. A new address or `key` loads anew. */
export const PageView = (props: PageViewProps) => <Page key={props.url} {...props} />;

function Page({ cover = 'spinner', showsErrorPages = false, wayOut, ...props }: PageViewProps) {
  const { isDark } = useTheme();
  const [load, setLoad] = useState({ tries: 0, url: props.url, state: 'loading' as LoadState });
  const { tries, url, state } = load;
  const address = useRef(url);
  const hasFailed = state === 'failed';

  const move = (from: LoadState[], to: LoadState) =>
    setLoad((load) => (from.includes(load.state) ? { ...load, state: to } : load));
  const fail = () => move(['loading', 'loaded'], 'failed');
  // A page that has failed for its status arrives all the same.
  const finish = () => move(showsErrorPages ? ['loading', 'failed'] : ['loading'], 'loaded');
  const retry = () => setLoad({ tries: tries + 1, url: address.current, state: 'loading' });

  return (
    <View style={styles.page}>
      <WebView
        startsMedia
        isDark={isDark}
        isDebuggable={config.get('devmode_enabled')}
        {...props}
        key={tries}
        url={url}
        onNavigate={(page) => {
          // The user has gone back from what failed.
          if (address.current !== page.url) move(['failed'], 'loaded');
          address.current = page.url;
          props.onNavigate?.(page);
        }}
        onLoad={() => {
          setTimeout(finish, covers[cover]);
          props.onLoad?.();
        }}
        onLoadError={() => {
          fail();
          props.onLoadError?.();
        }}
        onErrorStatus={(status) => {
          if (!showsErrorPages) fail();
          props.onErrorStatus?.(status);
        }}
        style={styles.page.static}
      />
      {(hasFailed || (state === 'loading' && cover !== 'none')) && (
        <View style={styles.cover}>
          {(hasFailed || cover === 'spinner') && (
            <LoadNotice hasFailed={hasFailed} message={t('browser.load_error')} onRetry={retry} />
          )}
        </View>
      )}
      {state !== 'loaded' && wayOut}
    </View>
  );
}

const styles = Steezy.create(({ colors }) => ({
  page: { flex: 1 },
  cover: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.backgroundPage,
  },
}));
