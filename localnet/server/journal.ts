import type { FastifyInstance, FastifyRequest } from 'fastify';
import * as v from 'valibot';
import { prefixOf } from '../http/origin';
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
  /** As the app sent it, not what a relay made of it. */
  boc: string;
  via: 'indexer' | 'battery' | 'jsonRPC' | 'subscriptions';
  accepted: boolean;
  network: NetworkName;
  at: number;
}

const MAX_ENTRIES = 5_000;

function append<T>(list: T[], entry: T): void {
  list.push(entry);
  if (list.length > MAX_ENTRIES) list.shift();
}

/** The routes that take a signed message, and the field of the body that holds it. */
const sendRoutes: readonly {
  path: RegExp;
  via: ReceivedMessage['via'];
  boc: v.GenericSchema<unknown, string>;
}[] = [
  { path: /\/v2\/blockchain\/message$/, via: 'indexer', boc: field('boc', v.string()) },
  { path: /\/battery\/message$/, via: 'battery', boc: field('boc', v.string()) },
  { path: /\/api\/v2\/jsonRPC$/, via: 'jsonRPC', boc: field('params', field('boc', v.string())) },
  { path: /\/v1\/subscribe\/(confirm|cancel)\//, via: 'subscriptions', boc: field('signed_tx', v.string()) },
];

function field(name: string, schema: v.GenericSchema<unknown, string>): v.GenericSchema<unknown, string> {
  return v.pipe(
    v.object({ [name]: schema }),
    v.transform((body) => body[name]),
  );
}

function messageIn(request: FastifyRequest, status: number): ReceivedMessage | undefined {
  const [path = ''] = request.url.split('?', 1);
  const route = sendRoutes.find((candidate) => candidate.path.test(path));
  const boc = route && v.safeParse(route.boc, request.body);
  if (!route || !boc?.success) return undefined;
  const network = path.startsWith(`${prefixOf('testnet')}/`) ? 'testnet' : 'mainnet';
  return { boc: boc.output, accepted: status < 400, via: route.via, network, at: Date.now() };
}

/** Remembers what the app asked for and sent, so that a test can tell how often and in which order. */
export function registerJournal(app: FastifyInstance): void {
  const messages: ReceivedMessage[] = [];
  app.addHook('onSend', async (request, reply) => {
    const message = messageIn(request, reply.statusCode);
    if (message) append(messages, message);
  });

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
