/*
 * Joins a wallet to the web app that runs in its screen. It builds the app's address and the
 * script for its pages, and sorts the messages that come back. A message without `data` goes to
 * the TON Connect bridge whatever its site; one with `data` is obeyed only when it comes from the
 * endpoint's own origin and fits the schema. Such commands change the button or the status bar,
 * close the screen, or go to the engine, whose result is run in the page as an answer.
 */
import { useMemo, useReducer, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import * as v from 'valibot';
import { getLocale } from '@/i18n/translator';
import { usePageOpen } from '@/navigation/open-requests';
import { device } from '@/platform/system/device';
import { onlyAt } from '@/platform/views/web-view';
import { getOrigin } from '@/platform/views/web-view/getOrigin';
import type { PageMessage } from '@/platform/views/web-view/types';
import { jsonToUrl } from '@/utils/requests/query-string';
import { config } from '@/wallet/config/config';
import { useWalletCurrency } from '@/wallet/hooks';
import type { Wallet } from '@/wallet/Wallet';
import { useDAppBridge } from '../useDAppBridge';
import { createCardsEngine } from './InjectEngine';
import { initialMainButton, isMainButtonCommand, reduceMainButton } from './main-button';
import { createInjectSource, createResponse, MAIN_BUTTON_RESPONSE } from './page-objects';
import { useStatusBar } from './useStatusBar';

/**
 * `args` stays unknown here, since the reducers of the button and the status bar check for
 * themselves what they take from it.
 */
const commandSchema = v.object({
  id: v.optional(v.number()),
  data: v.object({ name: v.string(), args: v.optional(v.unknown()) }),
});

/** Null for what is no JSON. */
function parse(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    // The JSON text "null" gives the same value, so the caller drops both alike.
    return null;
  }
}

const hasData = (message: unknown) => typeof message === 'object' && message !== null && 'data' in message;

/** The card partner's app for one wallet: its address, what it finds in its pages, and what it asks for. */
export function useCardsApp(wallet: Wallet, path: string, close: () => void) {
  const insets = useSafeAreaInsets();
  const endpoint = config.get('holdersAppEndpoint', wallet.isTestnet);
  const query = { lang: getLocale(), currency: useWalletCurrency(), theme: 'holders', 'theme-style': 'dark' };
  const bridge = useDAppBridge(endpoint);
  const getOpen = usePageOpen();
  // The initialiser runs on the first render only, so the engine and its registered methods
  // outlive later renders.
  const [engine] = useState(() => createCardsEngine(wallet.isTestnet, getOpen));
  const [mainButton, changeMainButton] = useReducer(reduceMainButton, initialMainButton);
  const [statusBar, changeStatusBar] = useStatusBar();

  // Whole origins are compared, because a test of how the address begins would also accept a
  // longer host that starts with the endpoint's.
  const isOwn = (url: string) => getOrigin(url) === getOrigin(endpoint);
  const run = (script: string) => bridge.ref.current?.run(script, endpoint);

  const objects = useMemo(() => {
    const { bounceableAddress: address, pubkey, isTestnet } = wallet;
    const platform = { version: 1, platform: device.os, platformVersion: device.systemVersion };
    // The wallet's key is in hex and the page expects Base64: "00ff" becomes "AP8=".
    const publicKey = Buffer.from(pubkey, 'hex').toString('base64');
    const network = isTestnet ? 'testnet' : 'mainnet';
    return onlyAt(endpoint, createInjectSource({ ...platform, network, address, publicKey }, insets));
  }, [wallet, endpoint, insets]);

  return {
    ref: bridge.ref,
    url: `${endpoint}${path}?${jsonToUrl(query)}`,
    script: `${bridge.script} ${objects}`,
    isOwn,
    mainButton,
    // Takes the same way as the page's own hide command, so the text, the colours and the listener
    // are kept for the next show.
    hideMainButton: () => changeMainButton({ data: { name: 'main-button.hide' } }),
    pressMainButton: () => mainButton.isHeard && run(MAIN_BUTTON_RESPONSE),
    statusBarColor: statusBar.color,

    /** Other sites' pages reach TON Connect, like in the browser, and nothing else. */
    async onMessage(message: PageMessage) {
      const content = parse(message.text);
      if (content === null) return;
      if (!hasData(content)) return bridge.onMessage(message);
      // A message with `data` from another site ends here; it isn't passed on to the bridge
      // either.
      if (!isOwn(message.url) || !v.is(commandSchema, content)) return;

      const { id, data } = content;
      // The commands of these first three branches get no answer. Any other name goes to the
      // engine, and its result returns under the id of the call, which may finish after later
      // ones.
      if (isMainButtonCommand(content)) changeMainButton(content);
      else if (data.name.startsWith('status-bar.')) changeStatusBar(data);
      else if (data.name === 'closeApp') close();
      else run(createResponse(id, await engine.execute(data)));
    },
  };
}
