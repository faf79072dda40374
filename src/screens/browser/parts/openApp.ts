/*
 * Records the tap with the app's address and name, then opens it.
 */
import { openDAppBrowser } from '@/navigation/routes/open';
import { trackEvent } from '@/store/analytics';

export function openApp({ url, name }: { url: string; name: string }): void {
  trackEvent('click_dapp', { url, name });
  openDAppBrowser(url);
}
