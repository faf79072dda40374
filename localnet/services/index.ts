/*
 * Mounts on one Fastify app the services that do not belong to a single network. Only the payment
 * pages receive the chains, since they read the clock of the network that an address belongs to.
 * The last two are asynchronous, as they read scripts from disk, so the caller must await the
 * result.
 */
import type { FastifyInstance } from 'fastify';
import type { SandboxChain } from '../chain';
import type { NetworkName } from '../network';
import { registerAppApi } from './app-api/routes';
import { registerBridge } from './bridge';
import { registerCards } from './cards';
import { registerCardsPage } from './pages/cards-page';
import { registerDapps } from './pages/dapps';
import { registerPayments } from './pages/payments';
import { registerTextPages } from './pages/texts';
import { registerPictures } from './pictures/routes';
import { registerScamReports } from './scam-reports';
import { registerSearch } from './search';
import { registerTron } from './tron';

/** The services that stand once for both networks. */
export async function registerSharedServices(
  app: FastifyInstance,
  chains: Readonly<Record<NetworkName, SandboxChain>>,
): Promise<void> {
  registerAppApi(app);
  registerBridge(app);
  registerCards(app);
  registerPayments(app, chains);
  registerPictures(app);
  registerScamReports(app);
  registerSearch(app);
  registerTextPages(app);
  registerTron(app);
  await registerCardsPage(app);
  await registerDapps(app);
}
