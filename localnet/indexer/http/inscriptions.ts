import type { FastifyInstance } from 'fastify';
import * as v from 'valibot';
import { addressText, read } from '../../http/input';
import { accountIn } from './input';

const template = v.object({
  destination: addressText,
  amount: v.pipe(v.string(), v.regex(/^\d+$/, 'must be a whole number')),
  who: addressText,
  type: v.picklist(['ton20', 'gram20']),
  operation: v.picklist(['transfer']),
  comment: v.optional(v.string()),
  ticker: v.string(),
});

const protocols = { ton20: 'ton-20', gram20: 'gram-20' } as const;

/** Inscriptions live in the comments of transfers; nobody has made one on this network. */
export function registerInscriptions(app: FastifyInstance): void {
  app.get('/v2/experimental/accounts/:id/inscriptions', ({ params }) => {
    accountIn(params);
    return { inscriptions: [] };
  });

  app.get('/v2/experimental/inscriptions/op-template', ({ query }) => {
    const { destination, amount, type, operation, comment, ticker } = read(template, query);
    const inscription = {
      p: protocols[type],
      op: operation,
      tick: ticker,
      to: destination.toString({ bounceable: false }),
      amt: amount,
      ...(comment && { memo: comment }),
    };
    return {
      destination: destination.toRawString(),
      comment: `data:application/json,${JSON.stringify(inscription)}`,
    };
  });
}
