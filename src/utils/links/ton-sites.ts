import { createPort } from '@/utils/createPort';
import { TON_PROXY_DOMAIN } from '@/utils/release';
import { escapeRegExp } from '@/utils/texts/text';

/** Only the host counts: paths and searches name ".ton" domains too. */
const endOfHost = (ending: string) =>
  new RegExp(`^((?:https?://)?[^/?#]*[^./?#])\\.${escapeRegExp(ending)}(?=[/?#]|$)`);

const tonHost = endOfHost('ton');
const gatewayHost = endOfHost(TON_PROXY_DOMAIN);

type Scheme = 'https://' | 'http://';

/** Developers can switch the browser to plain http. */
export const browserSchemePort = createPort<() => Scheme>('browserScheme', () => 'https://');

/** Whether an address belongs to a site in the TON network. */
export const isTonUrl = (address: string) => tonHost.test(address);

/** Browsers don't know ".ton" names; a gateway serves their sites. */
export const getUrlWithTonProxy = (address: string) => address.replace(tonHost, `$1.${TON_PROXY_DOMAIN}`);

export const getUrlWithoutTonProxy = (address: string) => address.replace(gatewayHost, '$1.ton');

/** The address that the browser opens for what was typed, linked or stored. */
export function getCorrectUrl(address: string) {
  const scheme = browserSchemePort.get()();
  const otherScheme = scheme === 'https://' ? 'http://' : 'https://';
  // Keyboards begin a text with a capital letter.
  const typed = address.replace(/^https?:/i, (start) => start.toLowerCase());
  const changed = typed.replace(otherScheme, scheme);
  const url = changed.startsWith(scheme) ? changed : scheme + typed;

  return isTonUrl(url) ? getUrlWithTonProxy(url) : url;
}
