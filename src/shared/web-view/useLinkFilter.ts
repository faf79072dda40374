import { NavigationContext } from '@react-navigation/native';
import { useContext } from 'react';
import { linkResolverPort } from '@/navigation/links';
import type { WebViewProps } from '@/platform/views/web-view/types';

type ShouldLoad = WebViewProps['shouldLoad'];

/**
 * Drops a page's links to the wallet while a sheet or another screen lies over it. Nobody taps them there, and they would
 * change what the user is about to confirm.
 */
export function useLinkFilter(shouldLoad: ShouldLoad): ShouldLoad {
  const screen = useContext(NavigationContext);
  if (!shouldLoad) return undefined;
  return (url, findPage) => {
    const isCovered = screen?.isFocused() === false;
    return !(isCovered && linkResolverPort.get()(url)) && shouldLoad(url, findPage);
  };
}
