/*
 * Reports the chain's time and how far the indexer lags behind.
 */
import type { FastifyInstance } from 'fastify';
import type { Indexer } from '../Indexer';

export function registerStatus(app: FastifyInstance, indexer: Indexer): void {
  app.get('/v2/liteserver/get_time', () => ({ time: indexer.chain.now() }));
  app.get('/v2/status', () => ({ rest_online: true, indexing_latency: indexer.latency() }));
}
