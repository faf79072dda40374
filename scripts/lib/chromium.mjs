/*
 * Finds a Chromium for the browser tests and, where it can, installs one. Both the search and the
 * check for apt-get walk the PATH and ask whether a file may be executed.
 */
import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';
import { tryTwice } from './install.mjs';
import { fail } from './run.mjs';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];

/** The browser that the tests use: $CHROMIUM, else the first one on the PATH. */
export function findChromium() {
  // Taken as given, without a look at whether it exists.
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  const candidates = (process.env.PATH ?? '')
    .split(delimiter)
    .filter(Boolean)
    .flatMap((folder) => names.map((name) => join(folder, name)));
  // Folders count before names: google-chrome in the first folder wins over chromium in the
  // second.
  return candidates.find(isExecutable) ?? null;
}

export async function ensureChromium() {
  if (findChromium()) return;
  // Only root with apt-get gets past this, since fail ends the process. Windows has no getuid, so
  // it stops here too.
  if (process.getuid?.() !== 0 || !findOnPath('apt-get')) {
    fail(
      'The browser tests need Chromium. Install it (on Debian: "sudo apt-get install chromium fonts-noto-color-emoji fonts-noto-cjk") ' +
        'or name one in CHROMIUM, then run this again.',
    );
  }
  console.log('Installing Chromium…');
  const env = { DEBIAN_FRONTEND: 'noninteractive' };
  // A fresh machine may still be installing its own updates.
  const apt = (...args) =>
    tryTwice('apt-get', ['-qq', '-o', 'DPkg::Lock::Timeout=600', ...args], { env, quiet: true });
  await apt('update');
  await apt('install', '-y', 'chromium', 'fonts-noto-color-emoji', 'fonts-noto-cjk');
  if (!findChromium()) fail('Chromium was installed but is not on the PATH.');
}

function findOnPath(name) {
  return (process.env.PATH ?? '').split(delimiter).some((folder) => isExecutable(join(folder, name)));
}

/**
 * accessSync reports a missing file or permission by throwing, which becomes false here.
 */
function isExecutable(file) {
  try {
    accessSync(file, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}
