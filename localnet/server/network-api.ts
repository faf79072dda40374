import type { Address } from '@ton/core';
import type { FastifyInstance } from 'fastify';
import type { Assets, SandboxChain } from '../chain';
import { type Indexer, indexerRoutes } from '../indexer';
import { priceInDollars, toncoin } from '../indexer/market/prices';
import { Battery } from '../services/battery/battery';
import { RechargeMethods } from '../services/battery/methods';
import { Purchases } from '../services/battery/purchases';
import { registerBattery } from '../services/battery/routes';
import { registerExplorer } from '../services/pages/explorer';
import type { Pushes } from '../services/pushes';
import { registerSubscriptions } from '../services/subscriptions';
import { registerTonHttpApi } from '../services/ton-http-api';
import type { Welcomes } from './welcome';

export interface NetworkOptions {
  chain: SandboxChain;
  indexer: Indexer;
  assets: Assets;
  pushes: Pushes;
  welcomes: Welcomes;
}

/** What each network has of its own: the same routes over another chain. */
export async function registerNetwork(app: FastifyInstance, options: NetworkOptions): Promise<void> {
  const { chain, indexer, assets, pushes, welcomes } = options;
  await app.register(indexerRoutes, { indexer });
  registerTonHttpApi(app, chain);
  registerSubscriptions(app, chain);
  registerExplorer(app);
  pushes.registerNetwork(app, (owner) => welcomes.greet(owner, chain.network));

  const { usdt } = assets.jettons;
  const priceInTon = (master: Address) =>
    master.equals(usdt) ? 1 / priceInDollars(toncoin, chain.now()) : null;
  const battery = new Battery(chain, indexer, new RechargeMethods(indexer, [usdt], priceInTon));
  registerBattery(app, chain.network, battery, new Purchases(battery.accounts, chain));
}
