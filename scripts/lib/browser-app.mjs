import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { expoEnvironment, mustRun, root } from './run.mjs';

/** Everything that ends up in the browser app, or decides how it is built. */
const sources = [
  'index.ts',
  'app.config.js',
  'app.json',
  'babel.config.js',
  'metro.config.js',
  'package-lock.json',
  'assets',
  'scripts/metro',
  'src',
  'uikit',
];

export const browserAppFolder = join(root, 'dist', 'web');
const stamp = join(browserAppFolder, '.built-from');

/** Together the two make the browser's script about a fifth smaller. */
export const browserEnvironment = {
  ...expoEnvironment,
  EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH: '1',
  EXPO_UNSTABLE_TREE_SHAKING: '1',
};

/** Builds the browser app unless it was built from the files as they are now. */
export async function ensureBrowserApp() {
  const wanted = fingerprint();
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === wanted) return;
  console.log('Building the browser app…');
  await mustRun('npx', ['expo', 'export', '-p', 'web', '--output-dir', browserAppFolder], {
    env: browserEnvironment,
    quiet: true,
  });
  writeFileSync(stamp, wanted);
}

function fingerprint() {
  const hash = createHash('sha256');
  for (const source of sources) addToHash(hash, source);
  return hash.digest('hex');
}

function addToHash(hash, path) {
  const full = join(root, path);
  if (!existsSync(full)) return;
  const stats = statSync(full);
  if (stats.isDirectory()) {
    for (const name of readdirSync(full).sort()) addToHash(hash, join(path, name));
  } else if (!/\.test\.tsx?$/.test(path)) {
    hash.update(`${path}\0${stats.size}\0${stats.mtimeMs}\n`);
  }
}
