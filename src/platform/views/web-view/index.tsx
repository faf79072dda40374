/*
 * Shows a page in the system's web view and delivers what it posts together with the page's true
 * address. The senders' script runs ahead of the caller's and reports each page's arrival. Later
 * messages go through `senders.receive`, which uses `run` to ask the page where it stands, and
 * only then reach `onMessage`. `shouldLoad` is given `senders.findPage` for the same question.
 */
import { useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { WebView as SystemWebView } from 'react-native-webview';
import { createSenders } from './senders';
import type { PageMessage, WebViewProps } from './types';

/** Makes a script that does nothing in a page of another origin. */
export const onlyAt = (url: string, script: string) =>
  `if (location.origin === ${JSON.stringify(new URL(url).origin)}) { ${script} }`;

export function WebView({
  ref,
  url,
  script = '',
  shouldLoad = (address) => /^https?:/i.test(address),
  onMessage,
  onProgress,
  onNavigate,
  onLoad,
  onLoadError,
  onErrorStatus,
  startsMedia = false,
  isDark = false,
  hasGestures = false,
  isScrollable = true,
  hasKeyboardBar = false,
  isDebuggable = false,
  style,
}: WebViewProps) {
  const view = useRef<SystemWebView>(null);
  const deliver = useEffectEvent((message: PageMessage) => onMessage?.(message));
  // With an address, the origin is checked inside the page, since another page may have come by
  // the time the script runs. The closing `true` gives the script a plain result, which the
  // library asks for.
  const run = (text: string, address?: string) =>
    view.current?.injectJavaScript(`${address ? onlyAt(address, text) : text}; true;`);
  // Made once for the view's life: the arrival word and the open questions must survive renders.
  // The first render's closures stay good, as they go through the ref and the effect event.
  const [senders] = useState(() =>
    createSenders(
      (text) => run(text),
      (message) => deliver(message),
    ),
  );
  useImperativeHandle(ref, () => ({
    goBack: () => view.current?.goBack(),
    reload: () => view.current?.reload(),
    run,
  }));

  // What a page loads in its frames, and `url` itself, pass without a question; other addresses
  // are put to `shouldLoad`.
  return (
    <SystemWebView
      ref={view}
      source={{ uri: url }}
      injectedJavaScriptBeforeContentLoaded={`${senders.script}\n${script}`}
      // Links of every kind come to `shouldLoad`; else the library hands some to the system itself.
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={(request) =>
        request.isTopFrame === false || request.url === url || shouldLoad(request.url, senders.findPage)
      }
      onOpenWindow={({ nativeEvent: { targetUrl } }) => {
        // A new window's address opens in this same view. `JSON.stringify` keeps quotes in the
        // address from ending the string.
        if (shouldLoad(targetUrl, senders.findPage)) run(`location.href = ${JSON.stringify(targetUrl)}`);
      }}
      onMessage={({ nativeEvent: { data, url: sender } }) => senders.receive({ text: data, url: sender })}
      onLoadProgress={({ nativeEvent }) => onProgress?.(nativeEvent)}
      onNavigationStateChange={onNavigate}
      onLoad={onLoad}
      onError={(event) => {
        // Without a handler the library shows its own error view; `preventDefault` holds that back
        // when the caller deals with the error.
        if (!onLoadError) return;
        event.preventDefault();
        onLoadError();
      }}
      onContentProcessDidTerminate={() => onLoadError?.()}
      onRenderProcessGone={() => onLoadError?.()}
      onHttpError={({ nativeEvent }) => onErrorStatus?.(nativeEvent.statusCode)}
      javaScriptCanOpenWindowsAutomatically
      // As on an iPhone: a secure page gets no script over an open line.
      mixedContentMode="compatibility"
      // Android would let every page locate whoever has allowed the app to find a Ledger.
      geolocationEnabled={false}
      allowsInlineMediaPlayback
      allowsFullscreenVideo
      mediaPlaybackRequiresUserAction={!startsMedia}
      keyboardDisplayRequiresUserAction={!startsMedia}
      forceDarkOn={isDark}
      pullToRefreshEnabled={hasGestures}
      allowsBackForwardNavigationGestures={hasGestures}
      scrollEnabled={isScrollable}
      decelerationRate="normal"
      hideKeyboardAccessoryView={!hasKeyboardBar}
      webviewDebuggingEnabled={isDebuggable}
      style={style}
    />
  );
}
