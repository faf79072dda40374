/*
 * Prepares what the benchmark compares, then runs it. Packages come first, since the builds need
 * them; the app is rebuilt only when its files changed, while the bare app and the signing page
 * are exported on every run.
 */
import { join } from 'node:path';
import { browserEnvironment, ensureBrowserApp } from './lib/browser-app.mjs';
import { ensureChromium } from './lib/chromium.mjs';
import { ensurePackages } from './lib/install.mjs';
import { compileToBytecode, ensurePhoneApp, exportRelease, findScript } from './lib/phone-app.mjs';
import { mustRun, root } from './lib/run.mjs';

await ensurePackages();
await ensureChromium();
await ensureBrowserApp();

const dist = join(root, 'dist');
/**
 * The project is chosen by cwd, so the output folder has to be an absolute path.
 */
const exportPage = (cwd, folder) =>
  mustRun('npx', ['expo', 'export', '-p', 'web', '--output-dir', folder], {
    cwd,
    env: browserEnvironment,
    quiet: true,
  });

console.log('Building what is measured…');
const bare = join(root, 'bench/bare');
const barePhoneApp = join(dist, 'bare/android');
await compileToBytecode(await ensurePhoneApp('android'));
await exportRelease('android', barePhoneApp, bare);
await compileToBytecode(findScript('android', barePhoneApp));
await exportPage(bare, join(dist, 'bare/web'));
await exportPage(join(root, 'bench/signing'), join(dist, 'signing'));
await mustRun(process.execPath, ['--import', 'tsx', 'bench/main.ts']);
