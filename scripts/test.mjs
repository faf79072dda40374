/*
 * Runs the project's checks one after another and exits with 1 if any of them failed.
 */
import { ensureChromium } from './lib/chromium.mjs';
import { ensurePackages } from './lib/install.mjs';
import { run } from './lib/run.mjs';

await ensurePackages();
await ensureChromium();

const steps = [
  ['Formatting, linting, import cycles', () => run('npx', ['biome', 'check', '.'])],
  ['Layers', () => run('npm', ['run', '-s', 'layers'])],
  ['Types', () => run('npx', ['tsc', '--noEmit'])],
  ['Unit tests', () => run('npx', ['jest'])],
  ['Browser tests', () => run('npx', ['playwright', 'test'])],
];

const failed = [];
for (const [name, step] of steps) {
  console.log(`\n── ${name}`);
  // A failure is only noted, so the later steps still run and one run names them all.
  if ((await step()) !== 0) failed.push(name);
}

console.log(failed.length === 0 ? '\nAll passed.' : `\nFailed: ${failed.join('; ')}.`);
process.exit(failed.length === 0 ? 0 : 1);
