import type { FastifyRequest } from 'fastify';

/** Where the caller reached this server: every address handed out stands below it, whatever the port. */
export function originOf(request: FastifyRequest): string {
  return `${request.protocol}://${request.host}`;
}
