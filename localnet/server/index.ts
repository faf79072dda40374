/*
 * Builds two sandbox networks and one Fastify app that serves both, then opens its ports. Each
 * network has its own chain, indexer, assets and subscriptions, and its routes stand under its own
 * prefix, while pushes, welcomes and faults are shared. The hooks of the journal and the faults go
 * in before the network routes, and listening comes last. The returned object exposes the chains
 * and assets for direct use and can close the server.
 */
import { resolve } from 'node:path';
import cors from '@fastify/cors';
import websocket from '@fastify/websocket';
import type { Address } from '@ton/core';
import Fastify from 'fastify';
import {
  type Assets,
  welcome as bringWelcomeGifts,
  createChain,
  deployAssets,
  type SandboxChain,
} from '../chain';
import { answerRejected, registerErrors } from '../http/errors';
import { prefixOf } from '../http/origin';
import { Indexer } from '../indexer';
import { type NetworkName, networkNames } from '../network';
import { RichWelcome } from '../rich/RichWelcome';
import { registerSharedServices } from '../services';
import { type Reports, registerAnalytics } from '../services/analytics';
import { registerBoot } from '../services/boot';
import { Pushes } from '../services/Pushes';
import { Subscriptions } from '../services/subscriptions';
import { registerFrames } from '../sites/frames';
import { registerControls } from './control';
import { type Faults, registerFaults } from './faults';
import { registerJournal } from './journal';
import { listen } from './listen';
import { registerNetwork } from './network-api';
import { registerSite } from './site';
import { Welcomes } from './Welcomes';

export interface Options {
  /** 0 takes any free port. */
  port: number;
  /** A second port that speaks TLS, for what an app only fetches over https; none if absent. */
  tlsPort?: number;
  /** The built app; without it the server serves development builds that run elsewhere. */
  appFolder?: string;
  /** Whether a wallet that shows up for the first time receives a few gifts (if absent), or one of everything. */
  welcome?: boolean | 'rich';
  /** Keeps unexpected errors off the console. */
  quiet?: boolean;
}

export interface Localnet extends Faults {
  url: string;
  port: number;
  tlsPort?: number;
  chains: Readonly<Record<NetworkName, SandboxChain>>;
  assets: Readonly<Record<NetworkName, Assets>>;
  reports: Reports;
  /** Gives a wallet one of everything, now. */
  enrich(owner: Address, network?: NetworkName): Promise<void>;
  close(): Promise<void>;
}

/** Starts the two chains and everything around them in this process. Throws PortTaken. */
export async function startLocalnet(options: Options): Promise<Localnet> {
  const { port, tlsPort, appFolder, welcome = true, quiet = false } = options;
  const networks = { mainnet: await createNetwork('mainnet'), testnet: await createNetwork('testnet') };
  const chains = { mainnet: networks.mainnet.chain, testnet: networks.testnet.chain };
  const assets = { mainnet: networks.mainnet.assets, testnet: networks.testnet.assets };

  // frameworkErrors covers requests that fail before a route is found, such as one with a
  // malformed URL. The body limit is 4 MiB, or 4,194,304 bytes.
  const app = Fastify({
    forceCloseConnections: true,
    bodyLimit: 4 * 1024 * 1024,
    frameworkErrors: answerRejected,
  });
  registerErrors(app, { quiet, hasApp: appFolder !== undefined });
  // A browser refuses a cross-origin request with a custom header that is not allowed here, so a
  // new header in the app needs an entry. Preflight answers may be cached for 86,400 seconds, a
  // day.
  await app.register(cors, {
    methods: ['GET', 'HEAD', 'POST', 'PUT', 'DELETE'],
    allowedHeaders: [
      'Authorization',
      'Content-Type',
      'Cache-Control',
      'Accept-Language',
      'Build',
      'X-TonConnect-Auth',
      'X-API-Key',
      'Last-Event-ID',
    ],
    exposedHeaders: ['supported-by-battery', 'allowed-by-battery'],
    maxAge: 86_400,
    strictPreflight: false,
  });
  await app.register(websocket, {
    // terminate cuts a websocket without a closing handshake, so a silent client cannot hold up
    // the shutdown.
    preClose(done) {
      for (const client of this.websocketServer.clients) client.terminate();
      done();
    },
  });
  // Hooks run in the order they were added. With the journal first, a request outside /localnet/
  // is recorded even if a fault then answers or drops it.
  registerJournal(app);
  const faults = registerFaults(app);
  registerControls(app, chains, assets);
  await registerFrames(app);

  const enrich: Localnet['enrich'] = (owner, network = 'mainnet') =>
    networks[network].richWelcome.give(owner);
  const welcomes = new Welcomes(async (owner, network) => {
    // 'rich' is truthy as well, so it has to be tested first; false gives nothing.
    if (welcome === 'rich') await enrich(owner, network);
    else if (welcome) await bringWelcomeGifts(chains[network], assets[network], owner);
  });
  welcomes.watch(app);
  const pushes = new Pushes();
  pushes.registerControls(app);
  for (const name of networkNames) {
    // What networks[name] holds belongs to one network; pushes and welcomes are the same objects
    // for both.
    await app.register(registerNetwork, { prefix: prefixOf(name), ...networks[name], pushes, welcomes });
  }
  registerBoot(app, assets);
  const reports = registerAnalytics(app);
  await registerSharedServices(app, chains);
  await registerSite(app, appFolder && resolve(appFolder));

  const ports = await listen(app, port, tlsPort);
  // ports holds the port really opened, so with port 0 the url still names a usable one.
  return {
    url: `http://localhost:${ports.port}`,
    ...ports,
    chains,
    assets,
    reports,
    ...faults,
    enrich,
    close: () => app.close(),
  };
}

async function createNetwork(name: NetworkName) {
  const chain = await createChain(name);
  const indexer = new Indexer(chain);
  const assets = await deployAssets(chain);
  const subscriptions = new Subscriptions(chain);
  return {
    chain,
    indexer,
    assets,
    subscriptions,
    richWelcome: new RichWelcome(chain, assets, subscriptions),
  };
}
