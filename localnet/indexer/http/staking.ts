import type { FastifyInstance } from 'fastify';
import { accountIn } from './input';

/** Nobody runs a staking pool on this network. */
export function registerStaking(app: FastifyInstance): void {
  app.get('/v2/staking/pools', () => ({ pools: [], implementations: {} }));

  app.get('/v2/staking/nominator/:id/pools', ({ params }) => {
    accountIn(params);
    return { pools: [] };
  });
}
