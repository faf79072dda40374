import type { FastifyInstance } from 'fastify';
import { version } from '../../../package.json';
import { originOf } from '../../http/origin';
import { RequestError } from '../../http/RequestError';
import { catalogue } from './catalogue';
import { fiatMethods } from './fiat-methods';
import { notices } from './notices';
import { storyPages } from './stories';

/** Stands in for the app's package: what an updater downloads, measures and hands on, but no phone installs. */
const packageFile = Buffer.alloc(3 * 1024 * 1024);

export function registerAppApi(app: FastifyInstance): void {
  app.get('/notifications', () => ({ notifications: notices }));
  app.get('/apps/popular', (request) => ({ data: catalogue(originOf(request)) }));
  app.get('/fiat/methods', (request) => ({ data: fiatMethods(originOf(request)) }));

  app.get<{ Params: { id: string } }>('/stories/:id', (request) => {
    const pages = storyPages(request.params.id, originOf(request));
    if (!pages) throw new RequestError(404, `No story ${request.params.id}`);
    return { pages };
  });

  app.get('/check-for-updates', () => ({ version: nextAfter(version), size: packageFile.length }));
  app.get('/apk/verdane.apk', (_request, reply) =>
    reply.type('application/vnd.android.package-archive').send(packageFile),
  );
}

function nextAfter(current: string): string {
  const [major, minor] = current.split('.').map(Number);
  return `${major}.${(minor ?? 0) + 1}.0`;
}
