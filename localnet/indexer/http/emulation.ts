/*
 * Passes a posted message to foresee, along with any balances that the client wants assumed, and
 * answers with what foresee returns.
 */
import type { FastifyInstance } from 'fastify';
import * as v from 'valibot';
import { addressText, bocText, read } from '../../http/input';
import { foresee } from '../events/consequences';
import type { Indexer } from '../Indexer';

const assumedBalance = v.object({
  address: addressText,
  balance: v.pipe(v.number(), v.safeInteger(), v.minValue(0)),
});
const emulation = v.object({ boc: bocText, params: v.optional(v.array(assumedBalance), []) });

export function registerEmulation(app: FastifyInstance, indexer: Indexer): void {
  app.post('/v2/wallet/emulate', ({ body }) => {
    const { boc, params } = read(emulation, body);
    // The raw form is the key, so two spellings of one address share an entry and the later
    // balance wins.
    const balances = new Map(params.map(({ address, balance }) => [address.toRawString(), BigInt(balance)]));
    return foresee(boc, indexer, balances);
  });
}
