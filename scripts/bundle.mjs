import { ensurePackages } from './lib/install.mjs';
import { compileToBytecode, ensurePhoneApp } from './lib/phone-app.mjs';
import { expoEnvironment, mustRun } from './lib/run.mjs';

await ensurePackages();
// One platform at a time: together they need twice the memory.
for (const platform of ['android', 'ios']) {
  await compileToBytecode(await ensurePhoneApp(platform));
}
await mustRun('npx', ['expo', 'prebuild', '-p', 'android', '--no-install', '--clean'], {
  env: expoEnvironment,
});
console.log('\nThe bundles lie in dist/android and dist/ios, the Android project in android.');
