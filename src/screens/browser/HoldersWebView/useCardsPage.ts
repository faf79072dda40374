import { useState } from 'react';
import { extractWebViewQueryAPIParams, type WebViewQueryAPIParams } from './page-flags';

interface CardsPage extends WebViewQueryAPIParams {
  /** Another try is another web view. */
  tries: number;
  /** The page is the cards app's. */
  isOwn: boolean;
  isLoaded: boolean;
  hasFailed: boolean;
}

const start = (tries: number): CardsPage => ({
  tries,
  isOwn: true,
  isLoaded: false,
  hasFailed: false,
  closeApp: false,
  backPolicy: 'back',
  showKeyboardAccessoryView: false,
});

/** How the page stands, and how it wants the screen to be. Only the cards app's own pages have a say. */
export function useCardsPage(isPageOwn: (url: string) => boolean, close: () => void) {
  const [page, setPage] = useState(() => start(0));
  const change = (next: Partial<CardsPage>) => setPage((current) => ({ ...current, ...next }));

  return {
    ...page,
    /** A page of the app leads the user out by itself. */
    canLeadOut: page.isOwn && page.isLoaded && !page.hasFailed,
    follow(url: string) {
      const isOwn = isPageOwn(url);
      const flags = extractWebViewQueryAPIParams(isOwn ? url : '');
      if (flags.closeApp) close();
      else change({ ...flags, isOwn });
    },
    finish: () => change({ isLoaded: true }),
    fail: () => change({ hasFailed: true }),
    retry: () => setPage(({ tries }) => start(tries + 1)),
  };
}
