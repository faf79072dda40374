import { spawn } from 'node:child_process';
import { ensurePackages } from './lib/install.mjs';
import { root } from './lib/run.mjs';

await ensurePackages();

const env = { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', ...process.env };
// The app looks for the local network on its usual port.
if (env.PORT) env.EXPO_PUBLIC_BOOT_URL ??= `http://localhost:${env.PORT}`;

const children = [
  spawn(process.execPath, ['--import', 'tsx', 'localnet/main.ts'], { cwd: root, env, stdio: 'inherit' }),
  // Without npx between: it would end and leave the bundler behind.
  spawn(process.execPath, ['node_modules/expo/bin/cli', 'start', '--web'], {
    cwd: root,
    env,
    stdio: 'inherit',
  }),
];

let status = 0;
function stopAll() {
  for (const child of children) child.kill('SIGTERM');
}
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, stopAll);
for (const child of children) {
  child.on('close', (code) => {
    status ||= code ?? 0;
    process.exitCode = status;
    stopAll();
  });
}
