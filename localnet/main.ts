import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import { startLocalnet } from './server';
import { PortTaken } from './server/listen';

const DEFAULT_PORT = 8080;

/** 8443 beside 8080; the port after 8080 belongs to the bundler. */
const TLS_PORT_OFFSET = 363;

/** "--app" serves the app as it was built last; "--app FOLDER" one from elsewhere. */
function readAppFolder(): string | undefined {
  const { values, positionals } = parseArgs({
    options: { app: { type: 'boolean' } },
    allowPositionals: true,
  });
  if (!values.app) return undefined;
  const folder = positionals[0] ?? join(__dirname, '../dist/web');
  if (!existsSync(join(folder, 'index.html'))) throw new Error(`No app in ${folder}; "npm start" builds it`);
  return folder;
}

function readPort(name: string, usual: number): number {
  const port = Number(process.env[name] || usual);
  if (!Number.isInteger(port) || port < 0 || port > 65_535) throw new Error(`${name} must be a port number`);
  return port;
}

async function main(): Promise<void> {
  const port = readPort('PORT', DEFAULT_PORT);
  const appFolder = readAppFolder();
  const localnet = await startLocalnet({
    port,
    tlsPort: readPort('TLS_PORT', port && port + TLS_PORT_OFFSET),
    appFolder,
    welcome: process.env.WELCOME === 'rich' ? 'rich' : process.env.WELCOME !== '0',
  });
  for (const chain of Object.values(localnet.chains)) chain.hasLivePrices = true;
  console.log(`Local network: ${localnet.url}, and for https on port ${localnet.tlsPort}`);
  if (appFolder) console.log(`\n  Verdane runs at http://wallet.site.localhost:${localnet.port}/phone\n`);
  for (const signal of ['SIGINT', 'SIGTERM'] as const) {
    process.once(signal, () => localnet.close().then(() => process.exit(0)));
  }
}

main().catch((error: unknown) => {
  if (error instanceof PortTaken) {
    console.error(`${error.message}. Choose another: PORT=${error.port + 10} npm start`);
  } else {
    console.error(error instanceof Error ? error.message : error);
  }
  process.exit(1);
});
