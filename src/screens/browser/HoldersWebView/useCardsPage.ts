import { useState } from 'react';
import { extractWebViewQueryAPIParams, type WebViewQueryAPIParams } from './page-flags';

interface CardsPage extends WebViewQueryAPIParams {
  /** The page is the cards app's, which leads the user out by itself. */
  isOwn: boolean;
}

const initial: CardsPage = {
  isOwn: true,
  closeApp: false,
  backPolicy: 'back',
  showKeyboardAccessoryView: false,
};

/** How the page wants the screen to be. Only the cards app's own pages have a say. */
export function useCardsPage(isPageOwn: (url: string) => boolean, close: () => void) {
  const [page, setPage] = useState(initial);
  const change = (next: Partial<CardsPage>) => setPage((current) => ({ ...current, ...next }));

  return {
    ...page,
    follow(url: string) {
      const isOwn = isPageOwn(url);
      const flags = extractWebViewQueryAPIParams(isOwn ? url : '');
      if (flags.closeApp) close();
      else change({ ...flags, isOwn });
    },
    /** A page that didn't load can't go back. */
    fail: () => change({ backPolicy: 'close' }),
  };
}
