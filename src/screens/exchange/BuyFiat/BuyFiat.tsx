/*
 * Opens the web page of a payment provider and leaves it once a purchase is recognised or the
 * provider ends the session. BuyFiat finds the wallet and the method, and ProviderPage, keyed by
 * the method, holds the url and the flag that the visit has ended. Another provider therefore gets
 * a fresh url and a fresh flag. Each address that the page reports goes through follow.
 */
import { HeaderBackButton, Steezy, View } from '@verdane/uikit';
import { useRef, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { NavBar } from '@/legacy-uikit/NavBar/NavBar';
import { useTheme } from '@/legacy-uikit/theme/ThemeProvider';
import { useNavigation } from '@/navigation/useNavigation';
import { type FiatMethod, useExchangeMethodInfo } from '@/shared/exchange/fiat-methods';
import { admitPage } from '@/shared/web-view/admitPage';
import { PageView } from '@/shared/web-view/PageView';
import { trackEvent } from '@/store/analytics';
import { debugLog } from '@/store/debugLog';
import type { Routes } from '@/utils/routes';
import { config } from '@/wallet/config/config';
import { useWalletCurrency } from '@/wallet/hooks/prices';
import { useWallet } from '@/wallet/hooks/WalletContext';
import type { Wallet } from '@/wallet/Wallet';
import { createProviderUrl, findPurchase } from './provider-url';

/** Where a provider sells Toncoin to the wallet, or buys it. */
export function BuyFiat({ currency, methodId }: Routes['BuyFiat']) {
  const wallet = useWallet();
  const method = useExchangeMethodInfo(methodId);
  // Without a wallet or a known method there is only a bar to close the screen. The page appears
  // once a later render has both.
  if (!wallet || !method) return <NavBar hideBackButton isClosedButton />;
  // A link or the sheet of providers can name another one while the page is open.
  return <ProviderPage key={method.id} wallet={wallet} method={method} currency={currency} />;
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
  // A ref rather than state, so that a second report sees the change at once, without waiting for
  // a render.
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

  // An address with #endsession leaves without an event. One that findPurchase recognises leaves
  // and is tracked as a purchase. Any other changes nothing, and the visit goes on.
  const follow = (address: string) => {
    if (hasEnded.current) return;
    const isLeft = address.includes('#endsession');
    if (!isLeft && findPurchase(method, address) === undefined) return;
    // An address is reported more than once.
    hasEnded.current = true;
    nav.leave();
    if (!isLeft) trackEvent('buy_crypto');
  };

  // For neocrypto a close button floats over the page instead of a bar above it, set down by the
  // top inset to clear the status bar. For onramp the page is told that the theme is light even
  // when it is dark.
  return (
    <View style={styles.screen}>
      {method.id === 'neocrypto' ? (
        <View style={[styles.close, { top }]}>
          <HeaderBackButton icon="close" onPress={() => nav.goBack()} />
        </View>
      ) : (
        <NavBar hideBackButton isClosedButton />
      )}
      <PageView
        url={url}
        shouldLoad={(address, findPage) => admitPage(address, findPage, method.id)}
        onNavigate={(state) => follow(state.url)}
        onLoadError={() => debugLog('[BuyFiat:handleError]', url)}
        onErrorStatus={() => debugLog('[BuyFiat:handleHttpError]', url)}
        isDark={isDark && method.id !== 'onramp'}
      />
    </View>
  );
}

/**
 * The close button comes before the page in the tree, so it needs the zIndex to stay on top of it.
 */
const styles = Steezy.create(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.backgroundPage },
  close: { position: 'absolute', right: 0, zIndex: 1 },
}));
