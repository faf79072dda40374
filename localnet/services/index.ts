import type { FastifyInstance } from 'fastify';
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

/** The services that don't care which network a wallet is on. */
export async function registerSharedServices(app: FastifyInstance): Promise<void> {
  registerAppApi(app);
  registerBridge(app);
  registerCards(app);
  registerPayments(app);
  registerPictures(app);
  registerScamReports(app);
  registerSearch(app);
  registerTextPages(app);
  registerTron(app);
  await registerCardsPage(app);
  await registerDapps(app);
}
