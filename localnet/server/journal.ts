import type { Cell } from '@ton/core';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { Chain } from '../chain/types';
import type { NetworkName } from '../network';

interface ReceivedRequest {
  method: string;
  path: string;
  query: unknown;
  /** Null while the request waits for its answer, and for good when it got none. */
  status: number | null;
  at: number;
}

interface ReceivedMessage {
  boc: string;
  accepted: boolean;
  network: NetworkName;
  at: number;
}

const kept = 5_000;

function append<T>(list: T[], entry: T): void {
  list.push(entry);
  if (list.length > kept) list.shift();
}

/** Remembers what the app asked for, so that a test can tell how often and in which order. */
export function registerJournal(app: FastifyInstance, chains: readonly Chain[]): void {
  const messages: ReceivedMessage[] = [];
  for (const chain of chains) {
    recordSends(chain, (boc, accepted) => {
      append(messages, { boc, accepted, network: chain.network, at: Date.now() });
    });
  }

  const requests: ReceivedRequest[] = [];
  const waiting = new WeakMap<FastifyRequest, ReceivedRequest>();

  app.addHook('onRequest', async (request) => {
    const [path = '', query] = request.url.split('?', 2);
    if (path.startsWith('/localnet/')) return;
    const entry: ReceivedRequest = {
      method: request.method,
      path,
      query: query === undefined ? {} : request.query,
      status: null,
      at: Date.now(),
    };
    append(requests, entry);
    waiting.set(request, entry);
  });
  app.addHook('onResponse', async (request, reply) => {
    const entry = waiting.get(request);
    if (entry) entry.status = reply.statusCode;
  });

  app.get('/localnet/messages', () => messages);
  app.get('/localnet/requests', () => requests);
}

function recordSends(chain: Chain, record: (boc: string, accepted: boolean) => void): void {
  const send = chain.send.bind(chain);
  chain.send = async (message: Cell) => {
    const boc = message.toBoc().toString('base64');
    try {
      const trace = await send(message);
      record(boc, true);
      return trace;
    } catch (error) {
      record(boc, false);
      throw error;
    }
  };
}
