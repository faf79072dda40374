import { BlueTheme, HeaderBackButton, Steezy, ThemeProvider, View } from '@verdane/uikit';
import { useEffect, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useNavigation } from '@/navigation/useNavigation';
import { systemBars } from '@/platform/system/system-bars';
import { WebView } from '@/platform/views/web-view';
import { admitPage } from '@/shared/web-view/admitPage';
import { useWebViewBridge } from '@/shared/web-view/useWebViewBridge';
import { trackEvent } from '@/store/analytics';
import { isIOS } from '@/utils/appearance/scaling';
import type { Routes } from '@/utils/routes';
import { config } from '@/wallet/config/config';
import { useWallet } from '@/wallet/hooks/WalletContext';
import type { Wallet } from '@/wallet/Wallet';
import { createSwapUrl, sendSwap } from './swap-page';

const COVER_MS = 300;

const look = { navigationBar: { color: BlueTheme.backgroundPageAlternate, buttons: 'light' } } as const;

/** The swap service's page, which is always blue, and so is what surrounds it. */
export function Swap(params: Routes['Swap']) {
  const wallet = useWallet();
  const baseUrl = config.get('stonfiUrl', wallet?.isTestnet);
  useEffect(() => systemBars.override({ ...look, statusBar: 'light' }), []);
  return (
    <ThemeProvider theme={BlueTheme}>
      {wallet && baseUrl ? (
        // A page keeps the wallet and the tokens that it was loaded with.
        <SwapPage
          key={wallet.identifier + JSON.stringify(params)}
          {...params}
          wallet={wallet}
          baseUrl={baseUrl}
        />
      ) : (
        <Cover />
      )}
    </ThemeProvider>
  );
}

/** Offers the way out until the page does. */
function Cover() {
  const nav = useNavigation();
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.cover, { paddingTop: isIOS ? 0 : top }]}>
      <HeaderBackButton icon="close" onPress={() => nav.goBack()} />
    </View>
  );
}

type SwapPageProps = Routes['Swap'] & { wallet: Wallet; baseUrl: string };

function SwapPage({ wallet, baseUrl, ...params }: SwapPageProps) {
  const nav = useNavigation();
  const { top } = useSafeAreaInsets();
  const [url] = useState(() => createSwapUrl(baseUrl, params));
  const [isCovered, setCovered] = useState(true);

  useEffect(() => {
    void trackEvent('swap_open', { token: params.jettonAddress ?? 'TON' });
  }, [params.jettonAddress]);

  /** Other pages load, but don't reach the wallet. */
  const requireOwn = (page: string) => {
    if (new URL(page).origin !== new URL(baseUrl).origin) throw new Error('Not the swap page');
  };
  const [ref, script, onMessage] = useWebViewBridge(
    {
      values: { address: wallet.address.ton.friendly },
      methods: {
        close(call) {
          requireOwn(call.url);
          nav.leave();
        },
        sendTransaction(call) {
          requireOwn(call.url);
          return sendSwap(wallet, call);
        },
      },
    },
    'verdaneStonfi',
  );

  return (
    <View style={[styles.screen, { paddingTop: isIOS ? 0 : top }]}>
      <WebView
        ref={ref}
        url={url}
        script={script}
        onMessage={onMessage}
        shouldLoad={admitPage}
        onLoad={() => setTimeout(() => setCovered(false), COVER_MS)}
        startsMedia
        isDebuggable={config.get('devmode_enabled')}
      />
      {isCovered && <Cover />}
    </View>
  );
}

const styles = Steezy.create(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.backgroundPageAlternate },
  cover: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    alignItems: 'flex-end',
    backgroundColor: colors.backgroundPageAlternate,
  },
}));
