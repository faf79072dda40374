import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { FastifyInstance } from 'fastify';
import { siteOf } from '../http/origin';
import { escapeHtml } from '../services/pages/layout';

/** JSON that can stand inside a script element. */
const inScript = (value: unknown) => JSON.stringify(value).replaceAll('<', '\\u003c');

/** A page of a site that is shown in a frame comes wrapped in a script, which lets the app's web view in first. */
export async function registerFrames(app: FastifyInstance): Promise<void> {
  const script = await readFile(join(__dirname, 'frame.js'), 'utf8');

  app.addHook('onSend', async (request, reply, payload) => {
    const isFramed = request.headers['sec-fetch-dest'] === 'iframe' && siteOf(request) !== undefined;
    if (!isFramed || typeof payload !== 'string' || reply.hasHeader('location')) return payload;
    const isHtml = String(reply.getHeader('content-type')).startsWith('text/html');
    const html = isHtml ? payload : `<pre>${escapeHtml(payload)}</pre>`;
    reply.type('text/html; charset=utf-8').removeHeader('content-length');
    return `<!doctype html><script>{ const status = ${reply.statusCode}, html = ${inScript(html)};\n${script} }</script>`;
  });
}
