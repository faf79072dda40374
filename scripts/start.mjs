/*
 * Settles ports, packages and the browser app in turn, then runs the localnet as a child that
 * shares this terminal and decides the exit code.
 */
import { spawn } from 'node:child_process';
import { browserAppFolder, ensureBrowserApp } from './lib/browser-app.mjs';
import { ensurePackages } from './lib/install.mjs';
import { choosePorts } from './lib/ports.mjs';
import { root } from './lib/run.mjs';

// Now, and not after minutes of building.
await choosePorts();
await ensurePackages();
await ensureBrowserApp();

const localnet = spawn(
  process.execPath,
  ['--import', 'tsx', 'localnet/main.ts', '--app', browserAppFolder, ...process.argv.slice(2)],
  { cwd: root, stdio: 'inherit' },
);
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => localnet.kill(signal));
// A child ended by a signal reports a null code, which counts as a normal stop.
localnet.on('close', (code) => process.exit(code ?? 0));
