// Stands in front of a site's page in the frame that is the app's web view in a browser. The app says what runs first,
// then the page is written; and the frame tells what a phone's web view would know.
const app = parent;
// A page in a phone's web view stands in no other.
window.parent = window;

const tell = (webView, details) => app.postMessage({ webView, url: location.href, ...details }, '*');

const progress = (value) => tell('progress', { title: document.title, progress: value });

// A function declared here would be the page's too, and clash with its own.
const run = (script) => {
  // biome-ignore lint/security/noGlobalEval: the app's own script, as a web view runs it
  globalThis.eval(script);
};

/** Writing a page takes the listeners off its window, so they come after `document.open`. */
const listen = () => {
  window.ReactNativeWebView = { postMessage: (text) => tell('message', { text: String(text) }) };
  window.open = (target) => {
    tell('leave', { target: new URL(target, location.href).href });
    return null;
  };

  addEventListener('message', ({ source, data }) => {
    if (source === app && data.webView === 'run') run(data.script);
  });
  addEventListener('DOMContentLoaded', () => progress(0.7));
  addEventListener('load', () => progress(1));

  // The browser tells of web addresses only; links to other apps are caught where they are clicked.
  addEventListener('click', (event) => {
    const link = event.target.closest?.('a[href]');
    if (!link || (/^https?:$/.test(link.protocol) && link.target !== '_blank')) return;
    event.preventDefault();
    tell('leave', { target: link.href });
  });
};

navigation.addEventListener('navigate', (event) => {
  const { destination, navigationType, formData, cancelable } = event;
  if (!cancelable || destination.sameDocument || formData || /^(reload|traverse)$/.test(navigationType))
    return;
  event.preventDefault();
  tell('leave', { target: destination.url });
});
navigation.addEventListener('currententrychange', ({ navigationType }) => {
  if (navigationType) tell('move', { isNew: navigationType === 'push' });
});

addEventListener('message', ({ source, data }) => {
  if (source !== app || data.webView !== 'run') return;
  document.open();
  listen();
  run(data.script);
  document.write(html);
  document.close();
});
tell('begin', { status });
