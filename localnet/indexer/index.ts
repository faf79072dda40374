/*
 * Puts the indexer's routes on one Fastify instance and sets what they have in common. A request
 * first waits until the indexer has handled what the chain reported, then its route answers, and
 * the answer gets this server's own addresses before it is serialized. All routes share the one
 * indexer, so they answer from the same state.
 */
import type { FastifyInstance } from 'fastify';
import type { Assets } from '../chain';
import { exactJson } from '../http/exact-json';
import { originOf } from '../http/origin';
import { registerAccounts } from './http/accounts';
import { registerBlockchain } from './http/blockchain';
import { registerDomains } from './http/domains';
import { registerEmulation } from './http/emulation';
import { registerEvents } from './http/events';
import { registerInscriptions } from './http/inscriptions';
import { registerJettons } from './http/jettons';
import { registerNfts } from './http/nfts';
import { withOwnAddresses } from './http/own-addresses';
import { registerProof } from './http/proof';
import { registerRates } from './http/rates';
import { registerStaking } from './http/staking';
import { registerStatus } from './http/status';
import { registerWebsocket } from './http/websocket';
import type { Indexer } from './Indexer';

export { type Consequences, foresee } from './events/consequences';
export { Indexer } from './Indexer';

/** The REST API and the websocket under "/v2". What else stands in the same plugin answers from the same state. */
export function registerIndexer(app: FastifyInstance, indexer: Indexer, assets: Assets): void {
  // This holds for the whole plugin scope, including routes that others add to the same instance.
  app.setReplySerializer(exactJson);
  // Whoever has just sent a message finds it in the next answer.
  app.addHook('preHandler', () => indexer.settled());
  // This works on the answer while it is still an object, so it reaches nested strings. Fastify
  // skips the hook for answers that are already text.
  app.addHook('preSerialization', async (request, _reply, answer) =>
    withOwnAddresses(answer, originOf(request)),
  );

  registerAccounts(app, indexer);
  registerEvents(app, indexer);
  registerJettons(app, indexer);
  registerNfts(app, indexer);
  registerDomains(app, indexer);
  registerRates(app, indexer);
  registerBlockchain(app, indexer);
  registerEmulation(app, indexer);
  registerProof(app, indexer);
  registerInscriptions(app, indexer);
  // Staking gets its pools from the assets, as a plain list in the order of that object.
  registerStaking(app, indexer, Object.values(assets.pools));
  registerStatus(app, indexer);
  // The websocket plugin must be on the app before this call, as it is what makes wsHandler work.
  registerWebsocket(app, indexer);
}
