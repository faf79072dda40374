import { Steezy, View } from '@verdane/uikit';
import { type ReactNode, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { t } from '@/i18n/translator';
import { useTheme } from '@/legacy-uikit/theme/ThemeProvider';
import { leavePage } from '@/navigation/user-place';
import { WebView } from '@/platform/views/web-view';
import { getOrigin } from '@/platform/views/web-view/getOrigin';
import type { WebViewHandle, WebViewProps } from '@/platform/views/web-view/types';
import { isAndroid } from '@/utils/appearance/scaling';
import { config } from '@/wallet/config/config';
import { LoadNotice } from '../components/LoadNotice';
import { useLinkFilter } from './useLinkFilter';

/** What hides a page while it loads, and for how many milliseconds longer. */
const covers = { spinner: 500, blank: 300, none: 0 };

/** A picture or a tracker that never answers mustn't hide the page for good. */
const SLOW_MS = 10_000;

/** From this status on a server is down. Below it, the page that it sends may ask whether one is a robot. */
const FIRST_SERVER_FAILURE = 500;

/** A page that was refused shows the server's reasons, and a slow one what has come of it. */
type LoadState = 'loading' | 'slow' | 'failed' | 'refused' | 'loaded';

interface PageViewProps extends Omit<WebViewProps, 'style'> {
  cover?: keyof typeof covers;
  /** What a server sends while it is down is shown, as browsers do. */
  showsErrorPages?: boolean;
  /** The page itself keeps clear of the phone's bars. */
  fillsScreen?: boolean;
  /** Stands above the page until it has loaded, if only the page itself leads out from then on. */
  wayOut?: ReactNode;
}

/** A page in the app's look. One that fails says so, and is tried again. A new address or `key` loads anew. */
export const PageView = (props: PageViewProps) => <Page key={props.url} {...props} />;

function Page({
  cover = 'spinner',
  showsErrorPages = false,
  fillsScreen = false,
  wayOut,
  ref,
  ...props
}: PageViewProps) {
  const { isDark } = useTheme();
  const shouldLoad = useLinkFilter(props.shouldLoad);
  const [load, setLoad] = useState({ tries: 0, url: props.url });
  const [state, setState] = useState<LoadState>('loading');
  const view = useRef<WebViewHandle>(null);
  const address = useRef(load.url);
  /** What the next page to arrive is. */
  const outcome = useRef<LoadState>('loaded');
  const arrival = useRef<ReturnType<typeof setTimeout>>(undefined);
  const hasFailed = state === 'failed';

  useEffect(() => {
    if (state !== 'loading') return;
    const timer = setTimeout(setState, SLOW_MS, 'slow');
    return () => clearTimeout(timer);
  }, [state]);

  const settle = (next: LoadState, delay = 0) => {
    clearTimeout(arrival.current);
    outcome.current = 'loaded';
    if (delay > 0) arrival.current = setTimeout(setState, delay, next);
    else setState(next);
  };
  const retry = () => {
    settle('loading');
    setLoad({ tries: load.tries + 1, url: address.current });
  };
  useImperativeHandle(ref, () => ({
    goBack: () => view.current?.goBack(),
    reload: () => (hasFailed ? retry() : view.current?.reload()),
    run: (text, url) => view.current?.run(text, url),
  }));

  return (
    <View style={[styles.page, isAndroid && !fillsScreen && styles.aboveButtons]}>
      <WebView
        startsMedia
        isDark={isDark}
        isDebuggable={config.get('devmode_enabled')}
        {...props}
        key={load.tries}
        ref={view}
        url={load.url}
        shouldLoad={shouldLoad}
        onNavigate={(page) => {
          if (getOrigin(page.url) !== getOrigin(address.current)) leavePage();
          address.current = page.url;
          props.onNavigate?.(page);
        }}
        onErrorStatus={(status) => {
          outcome.current = status >= FIRST_SERVER_FAILURE && !showsErrorPages ? 'failed' : 'refused';
          props.onErrorStatus?.(status);
        }}
        onLoad={() => {
          settle(outcome.current, covers[cover]);
          props.onLoad?.();
        }}
        onLoadError={() => {
          settle('failed');
          props.onLoadError?.();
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

const styles = Steezy.create(({ colors, safeArea }) => ({
  page: { flex: 1 },
  // They would cover the end of the page, and whatever it keeps at its lower edge.
  aboveButtons: { paddingBottom: safeArea.bottom },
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
