/*
 * Answers picture requests in three ways: stored animations as they are, SVG pictures by name, and
 * an image proxy that turns such an SVG into PNG or WebP at the size asked for. The SVG and proxy
 * routes share one lookup, which prefers a stored file to a drawing made on the spot. The proxy
 * checks its signature with the key and salt that are also exported for the app, so signer and
 * checker work from the same two values.
 */
import { createHmac, timingSafeEqual } from 'node:crypto';
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { FastifyInstance } from 'fastify';
import sharp from 'sharp';
import { RequestError } from '../../http/RequestError';
import { seal } from '../../http/secret';
import { draw, drawing } from './drawings';

const folder = join(__dirname, '../../chain/assets/pictures');

/** What the image proxy's addresses are signed with; the boot reply hands both to the app. */
export function proxySecrets(): { key: string; salt: string } {
  return {
    key: seal('image proxy', 'key').toString('hex'),
    salt: seal('image proxy', 'salt').toString('hex'),
  };
}

/** Shown for tokens without a logo. Its address is built into the app, so the proxy asks no signature for it. */
export const placeholder = drawing('tile', 'coins', 215);

async function picture(name: string): Promise<string> {
  // The name is tested before it becomes part of a path, so it can't hold a slash. A failed test,
  // a file that can't be read and an empty file all lead on to drawing.
  const stored =
    /^[\w-]+\.svg$/.test(name) && (await readFile(join(folder, name), 'utf8').catch(() => undefined));
  const found = stored || (await draw(name));
  if (!found) throw new RequestError(404, `No picture ${name}`);
  return found;
}

/** Moving pictures, which the proxy leaves alone. */
const animationTypes = { json: 'application/json', webm: 'video/webm' };

export function registerPictures(app: FastifyInstance): void {
  for (const [extension, type] of Object.entries(animationTypes)) {
    app.get<{ Params: { name: string } }>(
      `/localnet/pictures/:name.${extension}`,
      async ({ params: { name } }, reply) => {
        // A name that fails the test gives false, which becomes a rejection below, so a bad name
        // and a missing file end in the same 404.
        const animation = /^[\w-]+$/.test(name) && readFile(join(folder, `${name}.${extension}`));
        const found = await (animation || Promise.reject()).catch(() => {
          throw new RequestError(404, `No animation ${name}`);
        });
        return reply.type(type).header('cache-control', 'max-age=3600').send(found);
      },
    );
  }

  app.get<{ Params: { name: string } }>('/localnet/pictures/:name', async (request, reply) => {
    const svg = await picture(request.params.name);
    return reply.type('image/svg+xml').header('cache-control', 'max-age=3600').send(svg);
  });

  app.get<{ Params: { signature: string; '*': string } }>(
    '/imgproxy/:signature/*',
    async (request, reply) => {
      const { signature, '*': path } = request.params;
      // For "rs:fill:100:50:1/g:no/abc.png" this yields 100, 50, "abc" and "png". Without a match
      // the format stays undefined and the request ends in 400.
      const [, width, height, source = '', format] =
        /^rs:fill:(\d{1,4}):(\d{1,4}):1\/g:no\/([\w-]+)\.(png|webp)$/.exec(path) ?? [];
      if (format !== 'png' && format !== 'webp') throw new RequestError(400, 'Not an image proxy address');

      const name = pictureNameOf(Buffer.from(source, 'base64url').toString());
      // The signature covers the path with its leading slash, which the wildcard leaves out, so it
      // is put back here.
      if (name !== placeholder && !isSigned(signature, `/${path}`))
        throw new RequestError(403, 'Wrong signature');
      const svg = Buffer.from(await picture(name));
      // A side of 0 becomes 1, since sharp takes no empty size. "cover" fills the box and crops
      // the rest: a square tile asked for at 100 by 50 loses half its height.
      const image = await sharp(svg)
        .resize(Number(width) || 1, Number(height) || 1, { fit: 'cover' })
        .toFormat(format)
        .toBuffer();
      return reply.type(`image/${format}`).header('cache-control', 'max-age=3600').send(image);
    },
  );
}

/** The proxy fetches nothing: it knows the pictures of this network by the last part of their address. */
function pictureNameOf(address: string): string {
  return /\/localnet\/pictures\/([^/?#]+)$/.exec(address)?.[1] ?? '';
}

function isSigned(signature: string, path: string): boolean {
  const { key, salt } = proxySecrets();
  const expected = createHmac('sha256', Buffer.from(key, 'hex'))
    .update(Buffer.from(salt, 'hex'))
    .update(path)
    .digest();
  const given = Buffer.from(signature, 'base64url');
  // timingSafeEqual throws when the lengths differ, so they are compared first.
  return given.length === expected.length && timingSafeEqual(given, expected);
}
