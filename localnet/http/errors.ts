import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import { MessageRefused } from '../chain/types';
import { siteOf } from './origin';

const apiFolderOf = (path: string) => path.split(/[/?]/, 2)[1] ?? '';

/** For requests that the framework turns down before any handler sees them. */
export function answerRejected(
  error: Error & { statusCode?: number },
  _request: FastifyRequest,
  reply: FastifyReply,
): void {
  reply.code(error.statusCode ?? 400).send({ error: error.message });
}

/** Whatever goes wrong ends in a status and {"error": why}; only people who open an unknown page get the app. */
export function registerErrors(app: FastifyInstance, { quiet, hasApp }: { quiet: boolean; hasApp: boolean }) {
  const apiFolders = new Set<string>();
  app.addHook('onRoute', ({ url }) => {
    apiFolders.add(apiFolderOf(url));
  });

  app.setNotFoundHandler((request, reply) => {
    if (hasApp && !siteOf(request) && isPageRequest(request) && !apiFolders.has(apiFolderOf(request.url))) {
      return reply.sendFile('index.html');
    }
    return reply.code(404).send({ error: `Nothing at ${request.method} ${request.url}` });
  });

  app.setErrorHandler<Error & { statusCode?: number }>((error, _request, reply) => {
    const status = error instanceof MessageRefused ? 400 : (error.statusCode ?? 500);
    if (status >= 500 && !quiet) console.error(error);
    return reply.code(status).send({ error: error.message });
  });
}

/** A person opened an address that the app may know, not a program asking for data. */
function isPageRequest(request: FastifyRequest): boolean {
  return request.method === 'GET' && (request.headers.accept ?? '').includes('text/html');
}
