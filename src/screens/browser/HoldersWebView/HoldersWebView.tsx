import { Button, HeaderBackButton, KeyboardSpacer, Steezy, Text, View } from '@verdane/uikit';
import { useEffect, useMemo, useReducer, useState } from 'react';
import Animated, { FadeIn } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import * as v from 'valibot';
import { getLocale, t } from '@/i18n/translator';
import { useNavigation } from '@/navigation/useNavigation';
import { backButton } from '@/platform/back-button';
import { device } from '@/platform/device';
import { onlyAt, WebView } from '@/platform/web-view';
import type { PageMessage } from '@/platform/web-view/types';
import { admitPage } from '@/shared/web-view/admitPage';
import { jsonToUrl } from '@/utils/query-string';
import type { Routes } from '@/utils/routes';
import { isIOS } from '@/utils/scaling';
import { useEffectEvent } from '@/utils/useEffectEvent';
import { config } from '@/wallet/config/config';
import { useWallet, useWalletCurrency } from '@/wallet/hooks';
import type { Wallet } from '@/wallet/Wallet';
import { useDAppBridge } from '../useDAppBridge';
import { DappMainButton } from './DappMainButton';
import { createCardsEngine } from './InjectEngine';
import { initialMainButton, isMainButtonCommand, reduceMainButton } from './main-button';
import { type BackPolicy, extractWebViewQueryAPIParams } from './page-flags';
import { createInjectSource, createResponse, MAIN_BUTTON_RESPONSE } from './page-objects';
import { useStatusBar } from './useStatusBar';

const getOrigin = (url: string) => new URL(url).origin;

const commandSchema = v.object({
  id: v.optional(v.number()),
  data: v.object({ name: v.string(), args: v.optional(v.unknown()) }),
});

/** Null for what is no JSON. */
function parse(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return null;
  }
}

const hasData = (message: unknown) => typeof message === 'object' && message !== null && 'data' in message;

/** The card partner's app. Only its own pages learn of the wallet, and only they steer the screen. */
export function HoldersWebView({ path = '' }: Routes['HoldersWebView']) {
  const wallet = useWallet();
  return wallet && <CardsApp wallet={wallet} path={path} />;
}

function CardsApp({ wallet, path }: { wallet: Wallet; path: string }) {
  const nav = useNavigation();
  const insets = useSafeAreaInsets();
  const endpoint = config.get('holdersAppEndpoint', wallet.isTestnet);
  const query = { lang: getLocale(), currency: useWalletCurrency(), theme: 'holders', 'theme-style': 'dark' };
  const bridge = useDAppBridge(endpoint);
  const [engine] = useState(() => createCardsEngine(wallet.isTestnet));
  const [mainButton, dispatch] = useReducer(reduceMainButton, initialMainButton);
  const [statusBar, setStatusBar] = useStatusBar();
  const [flags, setFlags] = useState({
    backPolicy: 'back' as BackPolicy,
    lockScroll: false,
    hasKeyboardBar: false,
  });
  const [page, setPage] = useState<PageState>({ tries: 0, isOwn: true, isLoaded: false, hasFailed: false });

  const isOwn = (url: string) => getOrigin(url) === getOrigin(endpoint);
  const run = (script: string) => bridge.ref.current?.run(script, endpoint);

  const objects = useMemo(() => {
    const { bounceableAddress: address, pubkey, isTestnet } = wallet;
    const platform = { version: 1, platform: device.os, platformVersion: device.systemVersion };
    const publicKey = Buffer.from(pubkey, 'hex').toString('base64');
    const network = isTestnet ? 'testnet' : 'mainnet';
    return onlyAt(endpoint, createInjectSource({ ...platform, network, address, publicKey }, insets));
  }, [wallet, endpoint, insets]);

  async function handleMessage(message: PageMessage) {
    const content = parse(message.text);
    if (content === null) return;
    if (!hasData(content)) return bridge.onMessage(message);
    if (!isOwn(message.url) || !v.is(commandSchema, content)) return;

    const { id, data } = content;
    if (isMainButtonCommand(content)) dispatch(content);
    else if (data.name.startsWith('status-bar.')) setStatusBar(data);
    else if (data.name === 'closeApp') nav.goBack();
    else run(createResponse(id, await engine.execute(data)));
  }

  function handleNavigation(url: string) {
    setPage((current) => ({ ...current, isOwn: isOwn(url) }));
    const { closeApp, lockScroll, ...next } = extractWebViewQueryAPIParams(isOwn(url) ? url : '');
    if (closeApp) return nav.goBack();
    setFlags((current) => ({
      backPolicy: next.backPolicy,
      lockScroll: lockScroll ?? current.lockScroll,
      hasKeyboardBar: next.showKeyboardAccessoryView,
    }));
  }

  const handleBack = useEffectEvent(() => {
    if (flags.backPolicy === 'back') bridge.ref.current?.goBack();
    else nav.goBack();
    return true;
  });
  useEffect(() => backButton.subscribe(() => handleBack()), []);

  const fail = () => setPage((current) => ({ ...current, hasFailed: true }));
  // An iPhone has no other way out.
  const needsCloseButton = !page.isOwn || !page.isLoaded || page.hasFailed;

  return (
    <Animated.View entering={FadeIn} style={{ flex: 1, backgroundColor: '#000000' }}>
      <WebView
        key={page.tries}
        ref={bridge.ref}
        url={`${endpoint}${path}?${jsonToUrl(query)}`}
        script={`${bridge.script} ${objects}`}
        shouldLoad={admitPage}
        onMessage={handleMessage}
        onNavigate={({ url }) => handleNavigation(url)}
        onLoad={() => setPage((current) => ({ ...current, isLoaded: true }))}
        onLoadError={fail}
        onErrorStatus={fail}
        startsMedia
        isScrollable={!flags.lockScroll}
        hasKeyboardBar={flags.hasKeyboardBar}
        isDebuggable={config.get('devmode_enabled')}
      />
      {page.hasFailed && (
        <LoadFailure
          onRetry={() =>
            setPage(({ tries }) => ({ tries: tries + 1, isOwn: true, isLoaded: false, hasFailed: false }))
          }
        />
      )}
      {!!statusBar.color && (
        <View style={[styles.statusBar, { backgroundColor: statusBar.color, height: insets.top }]} />
      )}
      {needsCloseButton && (
        <View style={styles.close}>
          <HeaderBackButton icon="close" onPress={() => nav.goBack()} />
        </View>
      )}
      {mainButton.isVisible && (
        <View style={styles.mainButton}>
          <DappMainButton {...mainButton} onPress={() => mainButton.isHeard && run(MAIN_BUTTON_RESPONSE)} />
          {isIOS && <KeyboardSpacer />}
        </View>
      )}
    </Animated.View>
  );
}

interface PageState {
  tries: number;
  isOwn: boolean;
  isLoaded: boolean;
  hasFailed: boolean;
}

function LoadFailure({ onRetry }: { onRetry(): void }) {
  return (
    <View style={styles.failure}>
      <Text color="constantWhite" textAlign="center">
        {t('browser.load_error')}
      </Text>
      <Button size="small" title={t('browser.try_again')} onPress={onRetry} />
    </View>
  );
}

const styles = Steezy.create(({ safeArea }) => ({
  statusBar: { position: 'absolute', top: 0, left: 0, right: 0 },
  close: { position: 'absolute', top: safeArea.top, right: 0 },
  mainButton: { position: 'absolute', right: 16, bottom: safeArea.bottom, left: 16, paddingBottom: 16 },
  failure: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    padding: 32,
    backgroundColor: '#000000',
  },
}));
