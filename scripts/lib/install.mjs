import { createHash } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { fail, root, run } from './run.mjs';

const stamp = join(root, 'node_modules', '.installed');

/** Installs the packages of package-lock.json unless just these are in place. */
export async function ensurePackages() {
  const wanted = createHash('sha256')
    .update(readFileSync(join(root, 'package-lock.json')))
    .digest('hex');
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === wanted) return;
  console.log('Installing packages…');
  await tryTwice('npm', ['ci', '--no-progress', '--loglevel=error']);
  writeFileSync(stamp, wanted);
}

/** For downloads, which may fail once without meaning anything. */
export async function tryTwice(command, args, options) {
  if ((await run(command, args, options)) === 0) return;
  console.log('That failed; trying once more…');
  if ((await run(command, args, options)) !== 0) fail(`"${[command, ...args].join(' ')}" failed twice.`);
}
