/*
 * Decodes the address in a link, refreshes the catalogue, and opens the address if its domain is
 * that of a listed app.
 */
import type { DeeplinkRequest } from '@/navigation/links';
import { openDAppBrowser } from '@/navigation/routes/open';
import { getDomainFromURL } from '@/utils/links/urls';
import { useAppsListStore } from './apps-list';

function decode(text: string) {
  try {
    return decodeURIComponent(text);
  } catch {
    // Malformed escapes such as "%E0%" make decodeURIComponent throw.
    return text;
  }
}

/** "/dapp/:appUrl": opens a page of an app that the catalogue knows, and no other. */
export async function openDAppLink({
  params,
  open,
}: Pick<DeeplinkRequest, 'params' | 'open'>): Promise<void> {
  const url = decode(params.appUrl ?? '');
  const domain = getDomainFromURL(url);
  await useAppsListStore.getState().actions.fetchPopularApps();
  // Read after the fetch; if that failed, the list stored earlier decides.
  const { appsList } = useAppsListStore.getState();
  if (!domain || !appsList.some((app) => getDomainFromURL(app.url) === domain)) return;
  await open(() => openDAppBrowser(url));
}
