import { resolve } from 'node:path';
import cors from '@fastify/cors';
import websocket from '@fastify/websocket';
import { toNano } from '@ton/core';
import Fastify from 'fastify';
import { createChain } from '../chain';
import type { Chain } from '../chain/types';
import { type NetworkName, networkNames } from '../network';
import { registerSharedServices } from '../services';
import { registerBoot } from '../services/boot';
import { Pushes } from '../services/pushes';
import { registerControls } from './control';
import { registerErrors } from './errors';
import { registerFaults } from './faults';
import { registerJournal } from './journal';
import { listen } from './listen';
import { registerNetwork } from './network-api';
import { registerSite } from './site';
import { Welcomes } from './welcome';

export interface Options {
  /** 0 takes any free port. */
  port: number;
  /** A second port that speaks TLS, for what an app only fetches over https; none if absent. */
  tlsPort?: number;
  /** The built app; without it the server serves development builds that run elsewhere. */
  appFolder?: string;
  /** Whether a wallet that shows up for the first time receives gifts; true if absent. */
  welcome?: boolean;
  /** Keeps unexpected errors off the console. */
  quiet?: boolean;
}

export interface Localnet {
  url: string;
  port: number;
  tlsPort?: number;
  chains: Readonly<Record<NetworkName, Chain>>;
  close(): Promise<void>;
}

/** Starts the two chains and everything around them in this process. Throws PortTaken. */
export async function startLocalnet(options: Options): Promise<Localnet> {
  const { port, tlsPort, appFolder, welcome = true, quiet = false } = options;
  const chains = { mainnet: await createChain('mainnet'), testnet: await createChain('testnet') };

  const app = Fastify({ forceCloseConnections: true, bodyLimit: 4 * 1024 * 1024 });
  registerErrors(app, { quiet, hasApp: appFolder !== undefined });
  await app.register(cors, {
    methods: ['GET', 'HEAD', 'POST', 'PUT', 'DELETE'],
    allowedHeaders: [
      'Authorization',
      'Content-Type',
      'Cache-Control',
      'Accept-Language',
      'Build',
      'X-TonConnect-Auth',
      'Last-Event-ID',
    ],
    exposedHeaders: ['supported-by-battery', 'allowed-by-battery'],
    maxAge: 86_400,
  });
  await app.register(websocket, {
    preClose(done) {
      for (const client of this.websocketServer.clients) client.terminate();
      done();
    },
  });
  registerJournal(app, Object.values(chains));
  registerFaults(app);
  registerControls(app, chains);

  const welcomes = new Welcomes(async (owner, network) => {
    if (welcome) await chains[network].fund(owner, toNano(100), 'Welcome');
  });
  welcomes.watch(app);
  const pushes = new Pushes();
  pushes.registerControls(app);
  for (const name of networkNames) {
    const prefix = name === 'mainnet' ? '' : `/${name}`;
    await app.register(registerNetwork, { prefix, chain: chains[name], pushes, welcomes });
  }
  registerBoot(app, { mainnet: {}, testnet: {} });
  await registerSharedServices(app);
  await registerSite(app, appFolder && resolve(appFolder));

  const ports = await listen(app, port, tlsPort);
  return { url: `http://localhost:${ports.port}`, ...ports, chains, close: () => app.close() };
}
