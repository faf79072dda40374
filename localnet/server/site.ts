import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import fastifyStatic from '@fastify/static';
import type { FastifyInstance } from 'fastify';

const page = (name: string) => readFile(join(__dirname, 'pages', name), 'utf8');

/** The built app at "/" and in a phone's frame at "/phone"; without an app, a page that tells what runs here. */
export async function registerSite(app: FastifyInstance, appFolder: string | undefined): Promise<void> {
  if (appFolder === undefined) {
    const index = await page('index.html');
    app.get('/', (_request, reply) => reply.type('text/html').send(index));
    return;
  }

  const phone = await page('phone.html');
  app.get('/phone', (_request, reply) => reply.type('text/html').send(phone));
  await app.register(fastifyStatic, {
    root: appFolder,
    cacheControl: false,
    setHeaders: (response, path) => response.setHeader('cache-control', cachingOf(path)),
  });
}

/** The bundler puts a hash of the content into the names of scripts and pictures: those never change. */
function cachingOf(path: string): string {
  return /[.-][0-9a-f]{32}\./.test(path) ? 'public, max-age=31536000, immutable' : 'no-cache';
}
