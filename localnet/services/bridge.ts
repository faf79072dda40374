/*
 * Relays sealed messages between parties known by 64-digit hex ids: readers hold an event stream
 * open, senders post. Both routes share the waiting letters, the map of open streams and the id
 * counter, all held in memory. A post stores its letter and then pushes it to the streams that
 * listen for the recipient, while a stream that opens later first gets the stored ones.
 */
import type { FastifyInstance } from 'fastify';
import * as v from 'valibot';
import { openEventStream, type StreamEvent } from '../http/event-stream';
import { read } from '../http/input';

const clientId = v.pipe(v.string(), v.regex(/^[0-9a-f]{64}$/i, 'is no session id'));
const eventsSchema = v.object({
  client_id: v.pipe(
    v.string(),
    v.transform((list) => list.split(',')),
    v.array(clientId),
  ),
  last_event_id: v.optional(v.string()),
});
const messageSchema = v.object({
  client_id: clientId,
  to: clientId,
  ttl: v.pipe(v.string(), v.transform(Number), v.integer(), v.minValue(1), v.maxValue(300)),
});
const bodySchema = v.pipe(v.string(), v.base64('must be the sealed message in base64'));

interface Letter {
  to: string;
  expiresAt: number;
  event: StreamEvent & { id: number };
}

/** Carries sealed messages between apps and wallets, and keeps them until their time is over. */
export function registerBridge(app: FastifyInstance): void {
  const listeners = new Map<(event: StreamEvent) => void, string[]>();
  let letters: Letter[] = [];
  // Ids count up from the start time, so after a restart they normally still exceed the last id
  // that a client remembers.
  let lastId = Date.now();

  app.get('/bridge/events', (request, reply) => {
    const { client_id: ids, last_event_id: fromQuery } = read(eventsSchema, request.query);
    const after = Number(request.headers['last-event-id'] ?? fromQuery ?? 0);
    const send = openEventStream(reply, () => listeners.delete(send));
    listeners.set(send, ids);
    for (const { to, expiresAt, event } of letters) {
      if (ids.includes(to) && event.id > after && expiresAt > Date.now()) send(event);
    }
    return reply;
  });

  app.post('/bridge/message', (request) => {
    const { client_id: from, to, ttl } = read(messageSchema, request.query);
    const message = read(bodySchema, request.body);
    const event = { id: ++lastId, event: 'message', data: JSON.stringify({ from, message }) };
    // Expired letters are dropped only here, at the next post, which is why the event route checks
    // the time again.
    letters = letters.filter(({ expiresAt }) => expiresAt > Date.now());
    letters.push({ to, expiresAt: Date.now() + ttl * 1000, event });
    for (const [send, ids] of listeners) if (ids.includes(to)) send(event);
    return { message: 'OK', statusCode: 200 };
  });
}
