import { siteOrigin } from '../../http/origin';

const OWN_PATH = '/localnet/';
const ownSite = /^https:\/\/([\w-]+)\.site\.localhost(?=\/)/;

/** The chain names pictures without this server's address, and sites without its port: both differ from run to run. */
export function withOwnAddresses(value: unknown, origin: string): unknown {
  if (typeof value === 'string') {
    if (value.startsWith(OWN_PATH)) return origin + value;
    return value.replace(ownSite, (_, name: string) => siteOrigin(name, origin));
  }
  if (Array.isArray(value)) return value.map((entry) => withOwnAddresses(entry, origin));
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(
    Object.entries(value).map(([name, entry]) => [name, withOwnAddresses(entry, origin)]),
  );
}
