import { ensurePackages } from './lib/install.mjs';
import { expoEnvironment, mustRun } from './lib/run.mjs';

await ensurePackages();
const env = expoEnvironment;
// One platform at a time: together they need twice the memory.
for (const platform of ['android', 'ios']) {
  await mustRun('npx', ['expo', 'export', '-p', platform, '--output-dir', `dist/${platform}`], { env });
}
await mustRun('npx', ['expo', 'prebuild', '-p', 'android', '--no-install', '--clean'], { env });
console.log('\nThe bundles lie in dist/android and dist/ios, the Android project in android.');
