/*
 * Sets the router up in an effect: the prefixes, the middleware and the routes go in first, and
 * only then can other layers get its resolver.
 */
import { useEffect } from 'react';
import { linkResolverPort, TON_CONNECT_PREFIX } from '@/navigation/links';
import { routeTreePort } from '@/navigation/route-tree';
import { APP_LINK_HOST, outsideLinkHosts } from '@/utils/release';
import { admitLink } from './admitLink';
import { useDeeplinking } from './DeepLinkingProvider';

const prefixes = [
  TON_CONNECT_PREFIX,
  'ton://',
  'verdane://',
  ...[APP_LINK_HOST, ...outsideLinkHosts].map((host) => `https://${host}`),
];

/** Fills the router with the features' link routes, and offers it to the layers below. */
export function useDeeplinkingResolvers(): void {
  const router = useDeeplinking();

  useEffect(() => {
    router.setPrefixes(prefixes);
    router.addMiddleware(admitLink);
    // Keeps the order of the route tree, which matters where two patterns fit: the handler added
    // first wins.
    for (const [pattern, handler] of routeTreePort.get().links) router.add(pattern, handler);
    linkResolverPort.provide(router.getResolver);
  }, [router]);
}
