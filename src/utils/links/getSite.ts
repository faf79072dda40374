import { getUrlWithoutTonProxy } from './ton-sites';
import { getDomainFromURL, getFixedLastSlashUrl, withoutQuery } from './urls';

/** Null for an address that belongs to nobody. */
function read(address: string) {
  const url = getUrlWithoutTonProxy(/^\w+:/.test(address) ? address : `https://${address}`);
  const host = withoutWww(getDomainFromURL(url));
  if (!host) return null;
  const { protocol, port, pathname } = new URL(url);
  if (protocol !== 'https:' && protocol !== 'http:') return null;
  // Sites of the TON network call themselves http, and come through a gateway by https.
  const scheme = host.endsWith('.ton') ? 'ton:' : protocol;
  return { site: `${scheme}//${host}${port && `:${port}`}`, path: getFixedLastSlashUrl(pathname) };
}

const withoutWww = (host: string) => host.replace(/^www\./, '');

/**
 * The site that a web address belongs to, to compare with another's: scheme, host and port, without a leading "www.".
 * Empty for any other kind of address, which belongs to nobody.
 */
export const getSite = (address: string): string => read(address)?.site ?? '';

/** The site and the path on it, however the address is spelled. Any other kind of address stands for itself. */
export function getPlace(address: string): string {
  const found = read(address);
  return found ? found.site + found.path : getFixedLastSlashUrl(withoutQuery(address));
}

/** For names and messages only. Whoever decides what a page may do compares sites. */
export const haveSameHost = (one: string, other: string): boolean =>
  withoutWww(getDomainFromURL(one)) === withoutWww(getDomainFromURL(other));
