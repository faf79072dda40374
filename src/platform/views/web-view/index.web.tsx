import { useEffectEvent, useImperativeHandle, useLayoutEffect, useReducer, useRef, useState } from 'react';
import { View } from 'react-native';
import * as v from 'valibot';
import { initialHistory, moveInHistory } from './history';
import type { WebViewProps } from './types';

/** What a site of the local network tells from inside the frame: see `localnet/sites`. */
const reportSchema = v.variant('webView', [
  v.object({ webView: v.literal('begin'), url: v.string(), status: v.number() }),
  v.object({ webView: v.literal('progress'), url: v.string(), title: v.string(), progress: v.number() }),
  v.object({ webView: v.literal('move'), url: v.string(), isNew: v.boolean() }),
  v.object({ webView: v.literal('leave'), url: v.string(), target: v.string() }),
  v.object({ webView: v.literal('message'), url: v.string(), text: v.string() }),
]);

/** The app knows the sites by https; inside a frame nobody could accept their certificate. */
const toSecure = (url: string) => url.replace(/^http(?=:\/\/[\w.-]+\.site\.localhost\b)/, 'https');
const toPlain = (url: string) => url.replace(/^https(?=:\/\/[\w.-]+\.site\.localhost\b)/, 'http');

export const onlyAt = (url: string, script: string) =>
  `if (location.origin === ${JSON.stringify(new URL(toPlain(url)).origin)}) { ${script} }`;

/** A frame. Only the local network's sites say what goes on in them; any other page is just shown. */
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
  isScrollable = true,
  style,
}: WebViewProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const begun = useRef(-1);
  const [title, setTitle] = useState('');
  const [{ source, loads, addresses }, move] = useReducer(moveInHistory, url, initialHistory);
  const canGoBack = addresses.length > 1;

  const [asked, setAsked] = useState(url);
  if (asked !== url) {
    setAsked(url);
    move({ type: 'open', url });
  }

  const post = (message: object, address: string) =>
    frame.current?.contentWindow?.postMessage(message, new URL(toPlain(address)).origin);

  useImperativeHandle(ref, () => ({
    goBack: () => move({ type: 'back' }),
    reload: () => move({ type: 'reload' }),
    run: (text, address = addresses.at(-1) ?? url) => post({ webView: 'run', script: text }, address),
  }));

  const hear = useEffectEvent(({ source: sender, origin, data }: MessageEvent) => {
    if (sender !== frame.current?.contentWindow || !v.is(reportSchema, data)) return;
    if (new URL(data.url).origin !== origin) return;
    const address = toSecure(data.url);
    switch (data.webView) {
      case 'begin':
        begun.current = loads;
        move({ type: 'arrive', url: address });
        onNavigate?.({ url: address, canGoBack });
        if (data.status >= 400) onErrorStatus?.(data.status);
        return post({ webView: 'run', script }, address);
      case 'progress':
        setTitle(data.title);
        onProgress?.({ url: address, title: data.title, progress: data.progress });
        if (data.progress < 1) return;
        onNavigate?.({ url: address, canGoBack });
        return onLoad?.();
      case 'move':
        move({ type: data.isNew ? 'enter' : 'arrive', url: address });
        return onNavigate?.({ url: address, canGoBack: canGoBack || data.isNew });
      case 'leave': {
        const target = toSecure(data.target);
        if (shouldLoad(target, async () => address)) move({ type: 'open', url: target });
        return;
      }
      case 'message':
        return onMessage?.({ url: address, text: data.text });
    }
  });

  // Before the frame can speak.
  useLayoutEffect(() => {
    const listener = (event: MessageEvent) => hear(event);
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, []);

  /** A frame is silent about what failed, and also loads the browser's own error page. */
  const look = async () => {
    const answers = await fetch(toPlain(source), { mode: 'no-cors' }).then(
      () => true,
      () => false,
    );
    if (begun.current === loads) return;
    onNavigate?.({ url: source, canGoBack });
    if (!answers) return onLoadError?.();
    onProgress?.({ url: source, title: '', progress: 1 });
    onLoad?.();
  };

  return (
    <View style={[{ flex: 1 }, style]}>
      <iframe
        // A frame of its own for each load keeps the pages out of the browser's history, which is the app's.
        key={loads}
        ref={frame}
        src={toPlain(source)}
        title={title || source}
        scrolling={isScrollable ? 'auto' : 'no'}
        sandbox="allow-scripts allow-same-origin allow-forms allow-modals"
        onLoad={look}
        style={{ flex: 1, border: 0, backgroundColor: '#FFFFFF' }}
      />
    </View>
  );
}
