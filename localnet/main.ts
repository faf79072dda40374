/*
 * Starts the local network from the command line and keeps it up until a signal closes it. The
 * arguments are settled first, so a missing build stops the program before any port is chosen. The
 * ports, the app folder and the welcome mode then go to startLocalnet together.
 */
import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import { choosePorts } from '../scripts/lib/ports.mjs';
import { startLocalnet } from './server';

/** "--app" serves the app as it was built last; "--app FOLDER" one from elsewhere. */
function readAppFolder(): string | undefined {
  const { values, positionals } = parseArgs({
    options: { app: { type: 'boolean' } },
    allowPositionals: true,
  });
  // A folder named without "--app" is ignored.
  if (!values.app) return undefined;
  const folder = positionals[0] ?? join(__dirname, '../dist/web');
  if (!existsSync(join(folder, 'index.html'))) throw new Error(`No app in ${folder}; "npm start" builds it`);
  return folder;
}

async function main(): Promise<void> {
  const appFolder = readAppFolder();
  // WELCOME=rich asks for the rich welcome and WELCOME=0 for none; anything else, unset included,
  // passes true.
  const localnet = await startLocalnet({
    ...(await choosePorts()),
    appFolder,
    welcome: process.env.WELCOME === 'rich' ? 'rich' : process.env.WELCOME !== '0',
  });
  for (const chain of Object.values(localnet.chains)) chain.hasLivePrices = true;
  console.log(`Local network: ${localnet.url}, and for https on port ${localnet.tlsPort}`);
  if (appFolder) console.log(`\n  Verdane runs at http://wallet.site.localhost:${localnet.port}/phone\n`);
  // Each handler works once, so a second Ctrl+C ends the process at once if closing hangs.
  for (const signal of ['SIGINT', 'SIGTERM'] as const) {
    process.once(signal, () => localnet.close().then(() => process.exit(0)));
  }
}

main().catch((error: unknown) => {
  console.error(error instanceof Error ? error.message : error);
  process.exit(1);
});
