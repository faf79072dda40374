import { DeeplinkOrigin, linkResolverPort } from '@/navigation/links';
import { links } from '@/platform/system/links';
import { debugLog } from '@/store/debugLog';

/** Lets the page come to rest before something opens above it. */
const DELAY_MS = 200;

type FindPage = () => Promise<string>;

/** Opens what the wallet itself does with a link, if it does anything. */
export function followWalletLink(url: string, findPage: FindPage, methodId?: string): boolean {
  const resolve = linkResolverPort.get()(url, {
    delay: DELAY_MS,
    origin: DeeplinkOrigin.PAGE,
    // Asked at once: another page may be open by the time the link runs.
    params: { redirectToActivity: false, methodId, page: findPage() },
  });
  if (!resolve) return false;
  Promise.resolve(resolve()).catch((error) => debugLog('[Page]: link failed', error));
  return true;
}

/**
 * For `shouldLoad`: web pages load; links for the wallet and for other apps open there instead. A provider's page
 * gives its `methodId`, and so gets a confirmation in its name.
 */
export function admitPage(url: string, findPage: FindPage, methodId?: string): boolean {
  if (followWalletLink(url, findPage, methodId)) return false;
  if (/^https?:/i.test(url)) return true;
  setTimeout(() => links.open(url).catch(() => {}), DELAY_MS);
  return false;
}
