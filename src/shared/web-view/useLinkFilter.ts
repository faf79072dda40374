import { linkResolverPort } from '@/navigation/links';
import { usePageIsBare } from '@/navigation/open-requests';
import type { WebViewProps } from '@/platform/views/web-view/types';

type ShouldLoad = WebViewProps['shouldLoad'];

/**
 * Drops a page's links to the wallet while a sheet or another screen lies over it. Nobody taps them there, and they would
 * change what the user is about to confirm.
 */
export function useLinkFilter(shouldLoad: ShouldLoad): ShouldLoad {
  const isBare = usePageIsBare();
  if (!shouldLoad) return undefined;
  return (url, findPage) => (isBare() || !linkResolverPort.get()(url)) && shouldLoad(url, findPage);
}
