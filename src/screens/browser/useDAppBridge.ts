/*
 * Answers the TON Connect calls that pages make through the web view bridge, and tells the browser
 * screen whether its page is connected. A call comes in through `onMessage`, is checked against
 * the wallet in `vd`, and goes on to `TonConnect` under the calling page's own address. The
 * outcome of a connect or restore is kept in `connectedUrl`, which is compared with the
 * connected-apps store to give `isConnected`.
 */
import { useState } from 'react';
import * as v from 'valibot';
import { type PageCall, useWebViewBridge } from '@/shared/web-view/useWebViewBridge';
import { removeInjectedConnection } from '@/tonconnect/connected-apps/connections';
import { getConnectedAppByUrl } from '@/tonconnect/connected-apps/lookups';
import { disableNotifications } from '@/tonconnect/connected-apps/pushes';
import { useConnectedAppsStore } from '@/tonconnect/connected-apps/store';
import { appRequest, CURRENT_PROTOCOL_VERSION, ErrorCode, tonConnectDeviceInfo } from '@/tonconnect/protocol';
import { ConnectEventError, createDisconnectEvent } from '@/tonconnect/replies';
import { TCEventID } from '@/tonconnect/TCEventID';
import { TonConnect } from '@/tonconnect/TonConnect';
import { getUrlWithoutTonProxy } from '@/utils/links/ton-sites';
import { useWallet } from '@/wallet/hooks';
import { vd } from '@/wallet/vd';

type ConnectAnswer = Awaited<ReturnType<typeof TonConnect.autoConnect>>;

/** Apps know a site of the TON network by its own name. */
const pageOf = ({ url }: PageCall) => getUrlWithoutTonProxy(url);
const toAppPage = (call: PageCall) => ({ pageUrl: pageOf(call), signal: call.signal, open: call.open });

/**
 * Resolves with an error event instead of rejecting, so a refused page gets an ordinary answer
 * with a code and an empty message.
 */
async function refuse(): Promise<ConnectAnswer> {
  await TCEventID.loaded;
  return new ConnectEventError(ErrorCode.MethodNotSupported, '');
}

/**
 * TON Connect for the pages of a web view. Each call is judged by the address of the page that makes it; `url`, the
 * present page's, only decides what the screen shows and what its own buttons do.
 */
export function useDAppBridge(url: string) {
  // Serves rendering only. The methods below read `vd.wallet` when a call arrives, so they judge
  // the wallet of that moment.
  const wallet = useWallet();
  /** The page that has connected or restored its connection while the screen is open. */
  const [connectedUrl, setConnectedUrl] = useState<string>();
  const app = useConnectedAppsStore((state) => getConnectedAppByUrl(wallet, url, state));
  const connectedApp = useConnectedAppsStore((state) =>
    connectedUrl === undefined ? null : getConnectedAppByUrl(wallet, connectedUrl, state),
  );

  // Waits for the answer before touching the state. An error event clears the remembered page, a
  // rejected promise leaves it alone, and so does a call whose signal was aborted meanwhile.
  const remember = async (call: PageCall, answer: Promise<ConnectAnswer>) => {
    const event = await answer;
    if (!call.signal.aborted) setConnectedUrl(event.event === 'connect' ? pageOf(call) : undefined);
    return event;
  };

  const methods = {
    connect(call: PageCall) {
      // External wallets that are not signers may still connect; it is only restoring that they
      // are refused.
      if (vd.wallet?.isSigner || vd.wallet?.isWatchOnly) return refuse();
      const [version, request] = call.args;
      return remember(call, TonConnect.connect(version, request, toAppPage(call)));
    },
    restoreConnection(call: PageCall) {
      if (vd.wallet?.isExternal || vd.wallet?.isWatchOnly) return refuse();
      return remember(call, TonConnect.autoConnect(pageOf(call)));
    },
    disconnect(call: PageCall) {
      setConnectedUrl(undefined);
      if (vd.wallet) removeInjectedConnection(vd.wallet, pageOf(call));
    },
    // `v.parse` throws on a malformed request, so nothing unchecked reaches `TonConnect`.
    send: (call: PageCall) =>
      TonConnect.handleRequestFromInjectedBridge(v.parse(appRequest, call.args[0]), toAppPage(call)),
  };

  const [ref, script, onMessage, sendEvent] = useWebViewBridge({
    values: {
      deviceInfo: tonConnectDeviceInfo(wallet?.maxMessages ?? 4),
      protocolVersion: CURRENT_PROTOCOL_VERSION,
      isWalletBrowser: true,
    },
    methods,
  });

  // A stored app alone doesn't count as connected: the page must also have connected or restored
  // during this visit. Comparing the two records instead of the URLs lets different addresses
  // match when they lead to the same app.
  return {
    ref,
    script,
    onMessage,
    isConnected: app !== null && app === connectedApp,
    notificationsEnabled: app?.notificationsEnabled ?? false,

    // The page hears of it only after `TonConnect.disconnect` has succeeded; a rejection skips the
    // event and reaches the caller.
    async disconnect() {
      await TonConnect.disconnect(url);
      sendEvent(createDisconnectEvent());
    },
    unsubscribeFromNotifications() {
      if (wallet) void disableNotifications(wallet, url);
    },
  };
}
