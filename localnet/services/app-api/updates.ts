/*
 * Plays an update server: it offers the current version until a control route publishes the next
 * one with a chosen package, and a delete takes that back. The check and the download both read
 * the one `offer` variable.
 */
import type { FastifyInstance } from 'fastify';
import * as v from 'valibot';
import { expo as manifest } from '../../../app.json';
import { read } from '../../http/input';

const packageName = manifest.android.package;
const currentVersion = manifest.version;
/**
 * Raises the middle number and resets the last: 1.9.3 becomes 1.10.0. A version with just two
 * parts doesn't match and stays as it is.
 */
const nextVersion = currentVersion.replace(/\.(\d+)\..*/, (_, minor) => `.${Number(minor) + 1}.0`);

const SIZE = 3 * 1024 * 1024;

/** No phone installs it. Its first line says what a played one finds out about a package. */
function makePackage(version: string, certificate = 'verdane'): Buffer {
  const label = JSON.stringify({ packageName, version, certificates: [certificate] });
  // The total length cuts off the surplus, so label and padding together take exactly SIZE bytes.
  return Buffer.concat([Buffer.from(`${label}\n`), Buffer.alloc(SIZE)], SIZE);
}

const files = {
  good: makePackage(nextVersion),
  cut: makePackage(nextVersion).subarray(0, SIZE / 2),
  old: makePackage(currentVersion),
  foreign: makePackage(nextVersion, 'somebody else'),
};

const updateSchema = v.object({ package: v.picklist(['good', 'cut', 'old', 'foreign']) });

/** The app is up to date until somebody publishes a new version. */
export function registerUpdates(app: FastifyInstance): void {
  const upToDate = { version: currentVersion, file: files.old };
  let offer = upToDate;

  app.post('/localnet/update', (request, reply) => {
    offer = { version: nextVersion, file: files[read(updateSchema, request.body).package] };
    reply.code(204).send();
  });
  app.delete('/localnet/update', (_request, reply) => {
    offer = upToDate;
    reply.code(204).send();
  });
  // The size is the full one for each package, so a "cut" download ends at half of what was
  // announced.
  app.get('/check-for-updates', () => ({ version: offer.version, size: SIZE }));
  app.get('/apk/verdane.apk', (_request, reply) =>
    reply.type('application/vnd.android.package-archive').send(offer.file),
  );
}
