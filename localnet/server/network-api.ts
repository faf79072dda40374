/*
 * Mounts the routes of one network on the Fastify scope it is given. It runs once per network: the
 * battery, purchases, token lists and market are made inside, so the networks share none of them,
 * while pushes and welcomes arrive from the caller.
 */
import type { FastifyInstance } from 'fastify';
import type { Assets, SandboxChain } from '../chain';
import { type Indexer, registerIndexer } from '../indexer';
import { Battery } from '../services/battery/Battery';
import { RechargeMethods } from '../services/battery/methods';
import { Purchases } from '../services/battery/Purchases';
import { registerBattery } from '../services/battery/routes';
import type { Pushes } from '../services/Pushes';
import { registerClub } from '../services/pages/club';
import { registerExplorer } from '../services/pages/explorer';
import { registerShop } from '../services/pages/shop';
import { registerSubscriptions, type Subscriptions } from '../services/subscriptions';
import { Market } from '../services/swaps/Market';
import { registerSwaps } from '../services/swaps/routes';
import { registerTonHttpApi } from '../services/ton-http-api';
import { exchangeVouchers } from '../services/voucher-exchange';
import type { Welcomes } from './Welcomes';

export interface NetworkOptions {
  chain: SandboxChain;
  indexer: Indexer;
  assets: Assets;
  subscriptions: Subscriptions;
  pushes: Pushes;
  welcomes: Welcomes;
}

/** What each network has of its own: the same routes over another chain. */
export async function registerNetwork(app: FastifyInstance, options: NetworkOptions): Promise<void> {
  const { chain, indexer, assets, subscriptions, pushes, welcomes } = options;
  registerIndexer(app, indexer, assets);
  registerTonHttpApi(app, chain);
  registerSubscriptions(app, subscriptions);
  registerExplorer(app, chain);
  registerClub(app, indexer);
  await registerShop(app, indexer);
  // The callback ties the greeting to this network, since the welcomes object serves both.
  pushes.registerNetwork(app, (owner) => welcomes.greet(owner, chain.network));

  const { usdt, jusdt, notcoin, pebble } = assets.jettons;
  exchangeVouchers(chain, indexer, notcoin);
  // The battery gets two jettons; the swaps below add jusdt, hence a second list.
  const tokens = new RechargeMethods(indexer, [usdt, pebble]);
  const battery = new Battery(chain, indexer, tokens);
  // Purchases is built on this battery's accounts, so the battery has to exist first.
  registerBattery(app, chain.network, battery, new Purchases(battery.accounts, chain));
  const traded = new RechargeMethods(indexer, [usdt, jusdt, pebble]);
  // The market and its routes get the same list, so they agree on what can be traded.
  await registerSwaps(app, new Market(chain, assets.swapRouter, traded), traded);
}
