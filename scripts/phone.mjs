/*
 * Installs packages if needed, then runs phone/main.ts through tsx with the caller's arguments.
 */
import { ensurePackages } from './lib/install.mjs';
import { mustRun } from './lib/run.mjs';

await ensurePackages();
await mustRun(process.execPath, ['--import', 'tsx', 'phone/main.ts', ...process.argv.slice(2)]);
