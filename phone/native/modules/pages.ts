import { host } from '../host';
import { callModule } from '../runtime';
import { commandHandlers, emit, type View, views } from '../views';

// The web view. Nothing is fetched: a page is what the app puts into one, and what a story does in it.

const NAME = 'RNCWebView';
const isIos = host.platform === 'ios';

interface Page {
  run(script: string): unknown;
  /** The user taps a link in the page. */
  follow(url: string): void;
  /** A frame in the page, such as an advertisement, posts a message. */
  postFromFrame(url: string, text: string): void;
  /** The phone takes its memory back. */
  end(): void;
}

const pages = new WeakMap<View, Page>();
/** Views whose page has ended. Android loads nothing in them again. */
const dead = new WeakSet<View>();

commandHandlers[NAME] = (view, name, [script]) => {
  if (name === 'injectJavaScript') host.post(() => pages.get(view)?.run(String(script)));
};

/** An iPhone names the page that posts, Android only its origin. */
function post(view: View, { href, origin }: URL, data: string) {
  if (isIos) return emit(view, 'Message', { data, url: href });
  const { messagingModuleName } = view.node.props;
  callModule('RNCWebViewMessagingModule', 'onMessage', {
    messagingModuleName,
    nativeEvent: { data, url: origin },
  });
}

function askToLoad(view: View, url: string) {
  const request = { url, isTopFrame: true };
  if (isIos) return emit(view, 'ShouldStartLoadWithRequest', request);
  const { messagingModuleName } = view.node.props;
  callModule('RNCWebViewMessagingModule', 'onShouldStartLoadWithRequest', {
    messagingModuleName,
    nativeEvent: request,
  });
}

/** Has the page arrive that the app's web view was told to load; undefined while there is no web view. */
export function arrive(): Page | undefined {
  const view = [...views.values()].findLast(
    (one) => one.isMounted && one.node.name === NAME && !dead.has(one),
  );
  if (!view) return undefined;
  const { newSource, injectedJavaScriptBeforeContentLoaded: ownScript } = view.node.props;
  const location = new URL((newSource as { uri: string }).uri);
  const state = { url: location.href, title: 'Page', canGoBack: false, canGoForward: false };

  const window = {
    location,
    addEventListener() {},
    ReactNativeWebView: { postMessage: (text: string) => host.post(() => post(view, location, text)) },
  };
  const page = {
    run: (script: string) => new Function('window', 'location', script)(window, location),
    follow: (url: string) => host.post(() => askToLoad(view, url)),
    postFromFrame: (url: string, text: string) => host.post(() => post(view, new URL(url), text)),
    end() {
      dead.add(view);
      pages.delete(view);
      host.post(() => emit(view, isIos ? 'ContentProcessDidTerminate' : 'RenderProcessGone', state));
    },
  };
  pages.set(view, page);
  host.post(() => emit(view, 'LoadingStart', { ...state, loading: true }));
  // Before anything that the story does in the page.
  page.run(String(ownScript ?? ''));
  host.post(() => {
    emit(view, 'LoadingProgress', { ...state, progress: 1 });
    emit(view, 'LoadingFinish', { ...state, loading: false });
  });
  return page;
}
