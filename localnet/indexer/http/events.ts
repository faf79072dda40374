/*
 * Serves an account's events: a page of all of them, a page of those about one jetton, or a single
 * event by its id. The routes read the path and page limits, leave the search to the indexer, and
 * wrap both kinds of list in the same paged form.
 */
import type { FastifyInstance } from 'fastify';
import * as v from 'valibot';
import { addressText, read } from '../../http/input';
import type { AccountEvent } from '../events/account-event';
import type { Indexer } from '../Indexer';
import { accountIn, readPage } from './input';

const jettonPath = v.object({ id: addressText, jetton: addressText });
const eventPath = v.object({ id: addressText, event: v.string() });

function paged(events: AccountEvent[]) {
  // next_from is the lt of the last event on the page, or 0 when the page is empty.
  return { events, next_from: events.at(-1)?.lt ?? 0 };
}

export function registerEvents(app: FastifyInstance, indexer: Indexer): void {
  app.get('/v2/accounts/:id/events', async ({ params, query }) =>
    paged(await indexer.events(accountIn(params), readPage(query))),
  );

  app.get('/v2/accounts/:id/jettons/:jetton/history', async ({ params, query }) => {
    const { id, jetton } = read(jettonPath, params);
    return paged(await indexer.jettonEvents(id, jetton, readPage(query)));
  });

  // An event that the account had no part in is no error: the answer is null.
  app.get('/v2/accounts/:id/events/:event', async ({ params }, reply) => {
    const { id, event } = read(eventPath, params);
    // The text is sent by hand with its type, because Fastify labels a bare string as plain text.
    return (await indexer.event(id, event)) ?? reply.type('application/json').send('null');
  });
}
