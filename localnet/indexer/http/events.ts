import type { FastifyInstance } from 'fastify';
import * as v from 'valibot';
import { addressText, read } from '../../server/input';
import type { AccountEvent } from '../events/account-event';
import type { Indexer } from '../indexer';
import { accountIn, flag, wholeNumber } from './input';

const pageQuery = v.object({
  limit: v.optional(v.pipe(wholeNumber, v.minValue(1), v.maxValue(1000)), '50'),
  before_lt: v.optional(wholeNumber),
  start_date: v.optional(wholeNumber),
  end_date: v.optional(wholeNumber),
  subject_only: v.optional(flag, 'false'),
});
const jettonPath = v.object({ id: addressText, jetton: addressText });
const eventPath = v.object({ id: addressText, event: v.string() });

function readPage(query: unknown) {
  const { limit, before_lt, start_date, end_date, subject_only } = read(pageQuery, query);
  return {
    page: { limit, beforeLt: before_lt, startDate: start_date, endDate: end_date },
    subjectOnly: subject_only,
  };
}

function paged(events: AccountEvent[]) {
  return { events, next_from: events.at(-1)?.lt ?? 0 };
}

export function registerEvents(app: FastifyInstance, indexer: Indexer): void {
  app.get('/v2/accounts/:id/events', async ({ params, query }) => {
    const { page, subjectOnly } = readPage(query);
    return paged(await indexer.events(accountIn(params), page, subjectOnly));
  });

  app.get('/v2/accounts/:id/jettons/:jetton/history', async ({ params, query }) => {
    const { id, jetton } = read(jettonPath, params);
    return paged(await indexer.jettonEvents(id, jetton, readPage(query).page));
  });

  // An event that the account had no part in is no error: the answer is null.
  app.get('/v2/accounts/:id/events/:event', async ({ params }, reply) => {
    const { id, event } = read(eventPath, params);
    return (await indexer.event(id, event)) ?? reply.type('application/json').send('null');
  });
}
