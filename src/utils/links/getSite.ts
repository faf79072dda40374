import { getUrlWithoutTonProxy } from './ton-sites';
import { getDomainFromURL } from './urls';

/**
 * The site that a web address belongs to, to compare with another's: scheme, host and port, without a leading "www.".
 * Empty for any other kind of address, which belongs to nobody.
 */
export function getSite(address: string): string {
  const url = getUrlWithoutTonProxy(/^\w+:/.test(address) ? address : `https://${address}`);
  const host = getDomainFromURL(url).replace(/^www\./, '');
  if (!host) return '';
  const { protocol, port } = new URL(url);
  if (protocol !== 'https:' && protocol !== 'http:') return '';
  // Sites of the TON network call themselves http, and come through a gateway by https.
  const scheme = host.endsWith('.ton') ? 'ton:' : protocol;
  return `${scheme}//${host}${port && `:${port}`}`;
}
