import { join } from 'node:path';
import { browserEnvironment, ensureBrowserApp } from './lib/browser-app.mjs';
import { ensureChromium } from './lib/chromium.mjs';
import { ensurePackages } from './lib/install.mjs';
import { expoEnvironment, mustRun, root } from './lib/run.mjs';

await ensurePackages();
await ensureChromium();
await ensureBrowserApp();

const dist = join(root, 'dist');
const exportApp = (cwd, platform, folder) =>
  mustRun('npx', ['expo', 'export', '-p', platform, '--output-dir', join(dist, folder)], {
    cwd,
    env: platform === 'web' ? browserEnvironment : expoEnvironment,
    quiet: true,
  });

console.log('Building what is measured…');
await exportApp(root, 'android', 'android');
await exportApp(join(root, 'bench/bare'), 'web', 'bare/web');
await exportApp(join(root, 'bench/bare'), 'android', 'bare/android');
await exportApp(join(root, 'bench/signing'), 'web', 'signing');
await mustRun(process.execPath, ['--import', 'tsx', 'bench/main.ts']);
