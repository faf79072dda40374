import { parseQuery } from '@/utils/requests/query-string';

/** What the back button does. */
export type BackPolicy = 'back' | 'close';

/** What the cards app asks for in the query of its addresses. */
export interface WebViewQueryAPIParams {
  closeApp: boolean;
  backPolicy: BackPolicy;
  showKeyboardAccessoryView: boolean;
  /** Absent: as before. */
  lockScroll?: boolean;
}

export function extractWebViewQueryAPIParams(url: string): WebViewQueryAPIParams {
  const flags = parseQuery(url.split('?')[1] ?? '');
  return {
    closeApp: flags.closeApp === 'true',
    backPolicy: flags.backPolicy === 'back' ? 'back' : 'close',
    showKeyboardAccessoryView: flags.showKAV === 'true',
    ...((flags.lockScroll === 'true' || flags.lockScroll === 'false') && {
      lockScroll: flags.lockScroll === 'true',
    }),
  };
}
