import { PassThrough } from 'node:stream';
import type { FastifyReply } from 'fastify';

export interface StreamEvent {
  id?: number;
  event?: string;
  data: string;
}

/** Keeps the reply open as a stream of server-sent events. Returns how to send one; `onClose` runs when the reader left. */
export function openEventStream(reply: FastifyReply, onClose: () => void): (event: StreamEvent) => void {
  const stream = new PassThrough();
  // The first bytes carry the headers to the reader, which waits for them before it counts as connected.
  stream.write(': connected\n\n');
  const heartbeat = setInterval(() => stream.write('event: heartbeat\ndata: heartbeat\n\n'), 15_000).unref();
  stream.once('close', () => {
    clearInterval(heartbeat);
    onClose();
  });
  reply.type('text/event-stream').header('cache-control', 'no-cache').send(stream);
  return ({ id, event, data }) => {
    stream.write(
      `${id === undefined ? '' : `id: ${id}\n`}${event ? `event: ${event}\n` : ''}data: ${data}\n\n`,
    );
  };
}
