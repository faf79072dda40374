import type { FastifyRequest } from 'fastify';
import type { NetworkName } from '../network';

/** Where the caller reached this server: every address handed out stands below it, whatever the port. */
export function originOf(request: FastifyRequest): string {
  return `${request.protocol}://${request.host}`;
}

/**
 * Another name for this server. A browser opens only six connections to an origin: requests that wait for the indexer
 * must not hold up the app's own scripts and pictures.
 */
export const indexerOrigin = (origin: string) =>
  origin.replace(/^http:\/\/(?:[\w.-]+\.)?localhost\b/, 'http://127.0.0.1');

/** The same API stands once for each network. */
export function prefixOf(network: NetworkName): string {
  return network === 'mainnet' ? '' : `/${network}`;
}

const siteHost = /^([\w.-]+)\.site\.localhost(?::\d+)?$/;

/** The wallet runs beside the sites, so that a browser lets them keep their storage inside its frame. */
const WALLET_SITE = 'wallet';

/** The name in "<name>.site.localhost", if the request goes to a site. */
export function siteOf({ host }: Pick<FastifyRequest, 'host'>): string | undefined {
  const name = siteHost.exec(host)?.[1];
  return name === WALLET_SITE ? undefined : name;
}

/**
 * A site that this server also answers for, with a storage of its own in browsers. The app opens only https: its web
 * view in a browser loads these over http.
 */
export function siteOrigin(name: string, origin: string): string {
  const { port } = new URL(origin);
  return `https://${name}.site.localhost${port && `:${port}`}`;
}

/** Route options: the route stands on these sites only. */
export const onSites = (...names: string[]) => ({
  constraints: { host: new RegExp(`^(?:${names.join('|')})\\.site\\.localhost(?::\\d+)?$`) },
});
