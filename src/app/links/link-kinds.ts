import { type DeeplinkRequest, TON_CONNECT_PREFIX } from '@/navigation/links';
import { matchPath } from './matchPath';

type Link = Pick<DeeplinkRequest, 'prefix' | 'query'> & { pathname: string };

/** The prefix alone isn't enough: "tc://transfer/…" is a transfer. */
export const isTonConnectLink = ({ prefix, pathname }: Link) =>
  pathname.startsWith('/ton-connect') || (prefix === TON_CONNECT_PREFIX && matchPath('/', pathname) !== null);

/** Brings the signer app's answer, or only leads back to a request that waits. It opens nothing. */
export const leadsBack = (link: Link) =>
  link.pathname.startsWith('/publish') || (isTonConnectLink(link) && !link.query.r);
