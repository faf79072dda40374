import { DeeplinkOrigin, linkResolverPort } from '@/navigation/links';
import { links } from '@/platform/system/links';
import { debugLog } from '@/store/debugLog';

/** Lets the page come to rest before something opens above it. */
const DELAY_MS = 200;

/** Opens what the wallet itself does with a link, if it does anything. */
export function followWalletLink(url: string): boolean {
  const options = { delay: DELAY_MS, origin: DeeplinkOrigin.PAGE, params: { redirectToActivity: false } };
  const resolve = linkResolverPort.get()(url, options);
  if (!resolve) return false;
  Promise.resolve(resolve()).catch((error) => debugLog('[Page]: link failed', error));
  return true;
}

/** For `shouldLoad`: web pages load; links for the wallet and for other apps open there instead. */
export function admitPage(url: string): boolean {
  if (followWalletLink(url)) return false;
  if (/^https?:/i.test(url)) return true;
  setTimeout(() => links.open(url).catch(() => {}), DELAY_MS);
  return false;
}
