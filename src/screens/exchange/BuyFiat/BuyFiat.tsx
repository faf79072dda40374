import { HeaderBackButton, Steezy, View } from '@verdane/uikit';
import { useRef, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Loader } from '@/legacy-uikit/Loader';
import { NavBar } from '@/legacy-uikit/NavBar/NavBar';
import { useTheme } from '@/legacy-uikit/theme/ThemeProvider';
import { useNavigation } from '@/navigation/useNavigation';
import { WebView } from '@/platform/views/web-view';
import { type FiatMethod, useExchangeMethodInfo } from '@/shared/exchange/fiat-methods';
import { admitPage } from '@/shared/web-view/admitPage';
import { trackEvent } from '@/store/analytics';
import { debugLog } from '@/store/debugLog';
import type { Routes } from '@/utils/routes';
import { config } from '@/wallet/config/config';
import { useWalletCurrency } from '@/wallet/hooks/prices';
import { useWallet } from '@/wallet/hooks/WalletContext';
import type { Wallet } from '@/wallet/Wallet';
import { createProviderUrl, findPurchase } from './provider-url';

const LOADER_MS = 500;

/** Where a provider sells Toncoin to the wallet, or buys it. */
export function BuyFiat({ currency, methodId }: Routes['BuyFiat']) {
  const wallet = useWallet();
  const method = useExchangeMethodInfo(methodId);
  if (!wallet || !method) return <NavBar hideBackButton isClosedButton />;
  return <ProviderPage wallet={wallet} method={method} currency={currency} />;
}

interface ProviderPageProps {
  wallet: Wallet;
  method: FiatMethod;
  currency: string;
}

function ProviderPage({ wallet, method, currency }: ProviderPageProps) {
  const nav = useNavigation();
  const { isDark } = useTheme();
  const { top } = useSafeAreaInsets();
  const fiat = useWalletCurrency();
  const [isLoading, setLoading] = useState(true);
  const hasEnded = useRef(false);
  // A purchase goes on with the wallet and the currency that it began with.
  const [url] = useState(() =>
    createProviderUrl(method, {
      address: wallet.address.ton.friendly,
      crypto: currency,
      fiat,
      secret: config.get('mercuryoSecret', wallet.isTestnet),
    }),
  );

  const follow = (address: string) => {
    if (hasEnded.current) return;
    const isLeft = address.includes('#endsession');
    if (!isLeft && findPurchase(method, address) === undefined) return;
    // An address is reported more than once.
    hasEnded.current = true;
    nav.leave();
    if (!isLeft) void trackEvent('buy_crypto');
  };

  return (
    <View style={styles.screen}>
      {method.id === 'neocrypto' ? (
        <View style={[styles.close, { top }]}>
          <HeaderBackButton icon="close" onPress={() => nav.goBack()} />
        </View>
      ) : (
        <NavBar hideBackButton isClosedButton />
      )}
      <View style={styles.page}>
        <WebView
          url={url}
          shouldLoad={(address) => admitPage(address, method.id)}
          onNavigate={(state) => follow(state.url)}
          onLoad={() => setTimeout(() => setLoading(false), LOADER_MS)}
          onLoadError={() => debugLog('[BuyFiat:handleError]', url)}
          onErrorStatus={() => debugLog('[BuyFiat:handleHttpError]', url)}
          startsMedia
          isDark={isDark && method.id !== 'onramp'}
          isDebuggable={config.get('devmode_enabled')}
          style={styles.page.static}
        />
        {isLoading && (
          <View style={styles.cover}>
            <Loader size="medium" />
          </View>
        )}
      </View>
    </View>
  );
}

const styles = Steezy.create(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.backgroundPage },
  page: { flex: 1 },
  close: { position: 'absolute', right: 0, zIndex: 1 },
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
