/*
 * Lists the inscriptions that an account holds and writes the comment with which some of them are
 * transferred. The second route builds only the text and its destination; it sends nothing.
 */
import type { FastifyInstance } from 'fastify';
import * as v from 'valibot';
import { addressText, read } from '../../http/input';
import { inscriptionComment } from '../assets/Inscriptions';
import type { Indexer } from '../Indexer';
import { accountIn } from './input';

/**
 * The amount stays text until BigInt reads it, so it may be larger than a number holds exactly. A
 * sign, a point or an empty text fails the pattern.
 */
const template = v.object({
  destination: addressText,
  amount: v.pipe(v.string(), v.regex(/^\d+$/, 'must be a whole number')),
  who: addressText,
  type: v.picklist(['ton20', 'gram20']),
  operation: v.picklist(['transfer']),
  comment: v.optional(v.string()),
  ticker: v.string(),
});

export function registerInscriptions(app: FastifyInstance, { inscriptions }: Indexer): void {
  // Spent holdings are left out, and a balance of 1500000000n goes out as the text "1500000000".
  app.get('/v2/experimental/accounts/:id/inscriptions', ({ params }) => ({
    inscriptions: inscriptions
      .heldBy(accountIn(params))
      .filter(({ balance }) => balance > 0n)
      .map(({ balance, ...names }) => ({ ...names, balance: String(balance), decimals: 9 })),
  }));

  app.get('/v2/experimental/inscriptions/op-template', ({ query }) => {
    const { destination, amount, type, comment, ticker } = read(template, query);
    return {
      destination: destination.toRawString(),
      comment: inscriptionComment({ type, ticker, amount: BigInt(amount), to: destination, memo: comment }),
    };
  });
}
