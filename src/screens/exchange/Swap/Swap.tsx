/*
 * Shows the swap service in a web view and connects it to the current wallet. The outer component
 * picks the wallet and the base URL, and mounts a page under a key made of the wallet and the
 * route's tokens. The page gets the wallet's address through the bridge and can call back to close
 * the screen or have a transaction signed. Both calls first check which page is asking.
 */
import { BlueTheme, HeaderBackButton, Steezy, ThemeProvider, View } from '@verdane/uikit';
import { useEffect, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useNavigation } from '@/navigation/useNavigation';
import { systemBars } from '@/platform/system/system-bars';
import { admitPage } from '@/shared/web-view/admitPage';
import { PageView } from '@/shared/web-view/PageView';
import { useWebViewBridge } from '@/shared/web-view/useWebViewBridge';
import { trackEvent } from '@/store/analytics';
import { isIOS } from '@/utils/appearance/scaling';
import type { Routes } from '@/utils/routes';
import { config } from '@/wallet/config/config';
import { useWallet } from '@/wallet/hooks/WalletContext';
import type { Wallet } from '@/wallet/Wallet';
import { createSwapUrl, sendSwap } from './swap-page';

const look = { navigationBar: { color: BlueTheme.backgroundPageAlternate, buttons: 'light' } } as const;

/** The swap service's page, which is always blue, and so is what surrounds it. */
export function Swap(params: Routes['Swap']) {
  const wallet = useWallet();
  const { top } = useSafeAreaInsets();
  // Without a wallet the network flag is undefined. A missing wallet or base URL leaves just the
  // close button on the screen.
  const baseUrl = config.get('stonfiUrl', wallet?.isTestnet);
  // The arrow hands React what `override` returns as the effect's cleanup; braces around the body
  // would drop it.
  useEffect(() => systemBars.override({ ...look, statusBar: 'light' }), []);
  // The key decides when the page is replaced: `UQfirst{}` and
  // `UQfirst{"ft":"EQtoken","tt":"TON"}` are two pages. JSON leaves out undefined values, so `{
  // ft: undefined }` gives the same key as `{}`.
  return (
    <ThemeProvider theme={BlueTheme}>
      <View style={[styles.screen, { paddingTop: isIOS ? 0 : top }]}>
        {wallet && baseUrl ? (
          // A page keeps the wallet and the tokens that it was loaded with.
          <SwapPage
            key={wallet.identifier + JSON.stringify(params)}
            {...params}
            wallet={wallet}
            baseUrl={baseUrl}
          />
        ) : (
          <CloseButton />
        )}
      </View>
    </ThemeProvider>
  );
}

/**
 * Serves twice: in place of the page when there is nothing to load, and as the page view's
 * `wayOut`.
 */
function CloseButton() {
  const nav = useNavigation();
  return (
    <View style={styles.close}>
      <HeaderBackButton icon="close" onPress={() => nav.goBack()} />
    </View>
  );
}

type SwapPageProps = Routes['Swap'] & { wallet: Wallet; baseUrl: string };

function SwapPage({ wallet, baseUrl, ...params }: SwapPageProps) {
  const nav = useNavigation();
  // The initializer runs once per mount, so a rerender can't change the address under a swap in
  // progress. New tokens arrive through a new key instead.
  const [url] = useState(() => createSwapUrl(baseUrl, params));

  useEffect(() => {
    trackEvent('swap_open', { token: params.jettonAddress ?? 'TON' });
  }, [params.jettonAddress]);

  /** Other pages load, but don't reach the wallet. */
  const requireOwn = (page: string) => {
    if (new URL(page).origin !== new URL(baseUrl).origin) throw new Error('Not the swap page');
  };
  const [ref, script, onMessage] = useWebViewBridge(
    {
      values: { address: wallet.address.ton.friendly },
      methods: {
        // The check has to stay first in both methods, as its throw is what keeps the action from
        // running.
        close(call) {
          requireOwn(call.url);
          nav.leave();
        },
        // Returning the promise passes its outcome, the sent message or a rejection, on to the
        // bridge.
        sendTransaction(call) {
          requireOwn(call.url);
          return sendSwap(wallet, call);
        },
      },
    },
    'verdaneStonfi',
  );

  return (
    <PageView
      ref={ref}
      url={url}
      script={script}
      onMessage={onMessage}
      shouldLoad={admitPage}
      isDark={false}
      cover="blank"
      wayOut={<CloseButton />}
    />
  );
}

const styles = Steezy.create(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.backgroundPageAlternate },
  close: { position: 'absolute', top: 0, right: 0 },
}));
