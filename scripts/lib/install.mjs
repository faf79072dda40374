import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { fail, root, run } from './run.mjs';

/** Installs the packages of package-lock.json unless just these are in place. */
export async function ensurePackages() {
  if (isInstalled()) return;
  console.log('Installing packages…');
  await tryTwice('npm', ['ci', '--no-progress', '--loglevel=error']);
}

/** npm keeps a lock file of its own beside what it installed. */
function isInstalled() {
  const installed = readLock('node_modules/.package-lock.json');
  return Object.entries(readLock('package-lock.json')).every(
    ([path, { version, optional, link }]) =>
      !path.startsWith('node_modules/') || optional || link || installed[path]?.version === version,
  );
}

function readLock(name) {
  const file = join(root, name);
  return existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')).packages : {};
}

/** For downloads, which may fail once without meaning anything. */
export async function tryTwice(command, args, options) {
  if ((await run(command, args, options)) === 0) return;
  console.log('That failed; trying once more…');
  if ((await run(command, args, options)) !== 0) fail(`"${[command, ...args].join(' ')}" failed twice.`);
}
