/*
 * Connects the app's read-only content to its routes and adds the update routes. Origins are taken
 * from each request, so the links in an answer fit the address that the client used to get here.
 */
import type { FastifyInstance } from 'fastify';
import { originOf } from '../../http/origin';
import { RequestError } from '../../http/RequestError';
import { catalogue } from './catalogue';
import { fiatMethods } from './fiat-methods';
import { notices } from './notices';
import { storyPages } from './stories';
import { registerUpdates } from './updates';

export function registerAppApi(app: FastifyInstance): void {
  app.get('/notifications', () => ({ notifications: notices }));
  app.get('/apps/popular', (request) => ({ data: catalogue(originOf(request)) }));
  app.get('/fiat/methods', (request) => ({ data: fiatMethods(originOf(request)) }));

  app.get<{ Params: { id: string } }>('/stories/:id', (request) => {
    const pages = storyPages(request.params.id, originOf(request));
    // storyPages answers undefined for an unknown id; without this check the client would get a
    // success without pages.
    if (!pages) throw new RequestError(404, `No story ${request.params.id}`);
    return { pages };
  });
  registerUpdates(app);
}
