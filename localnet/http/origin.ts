import type { FastifyRequest } from 'fastify';
import type { NetworkName } from '../network';

/** Where the caller reached this server: every address handed out stands below it, whatever the port. */
export function originOf(request: FastifyRequest): string {
  return `${request.protocol}://${request.host}`;
}

/** The same API stands once for each network. */
export function prefixOf(network: NetworkName): string {
  return network === 'mainnet' ? '' : `/${network}`;
}
