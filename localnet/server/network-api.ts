import type { FastifyInstance } from 'fastify';
import type { SandboxChain } from '../chain';
import { createIndexer, indexerRoutes } from '../indexer';
import { registerExplorer } from '../services/pages/explorer';
import type { Pushes } from '../services/pushes';
import { registerSubscriptions } from '../services/subscriptions';
import { registerTonHttpApi } from '../services/ton-http-api';
import type { Welcomes } from './welcome';

export interface NetworkOptions {
  chain: SandboxChain;
  pushes: Pushes;
  welcomes: Welcomes;
}

/** What each network has of its own: the same routes over another chain. */
export async function registerNetwork(
  app: FastifyInstance,
  { chain, pushes, welcomes }: NetworkOptions,
): Promise<void> {
  const indexer = createIndexer(chain);
  await app.register(indexerRoutes, { indexer });
  registerTonHttpApi(app, chain);
  registerSubscriptions(app, chain);
  registerExplorer(app);
  pushes.registerNetwork(app, (owner) => welcomes.greet(owner, chain.network));
}
