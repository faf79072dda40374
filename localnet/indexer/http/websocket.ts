/*
 * Lets a client subscribe to accounts over a websocket and tells it of their transactions. Each
 * connection has its own set of watched addresses: requests change the set, and the indexer's
 * transaction reports are filtered through it. Answers and notices leave by the same send, which
 * adds the protocol version.
 */
import type { WebSocket } from '@fastify/websocket';
import type { Address } from '@ton/core';
import type { FastifyInstance } from 'fastify';
import * as v from 'valibot';
import { addressText } from '../../http/input';
import { RequestError } from '../../http/RequestError';
import type { Indexer } from '../Indexer';
import { attempt } from '../ledger/bodies';

const call = v.object({
  id: v.optional(v.union([v.number(), v.string()])),
  method: v.string(),
  params: v.optional(v.unknown()),
});
const accounts = v.array(addressText);

const INVALID_REQUEST = -32600;
const UNKNOWN_METHOD = -32601;
const INVALID_PARAMETERS = -32602;

type Answer = { result: string } | { error: { code: number; message: string } };

const failure = (code: number, message: string): Answer => ({ error: { code, message } });

/** Tells a client about the transactions of the accounts that it names, in JSON-RPC 2.0. */
export function registerWebsocket(app: FastifyInstance, indexer: Indexer): void {
  app.route({
    method: 'GET',
    url: '/v2/websocket',
    // A plain HTTP request to this path ends here, while a websocket upgrade goes to wsHandler.
    handler: () => {
      throw new RequestError(426, 'This address is for websockets');
    },
    wsHandler: (socket) => serve(socket, indexer),
  });
}

function serve(socket: WebSocket, indexer: Indexer): void {
  const watched = new Set<string>();
  const send = (message: object) => socket.send(JSON.stringify({ jsonrpc: '2.0', ...message }));

  // A Map finds only the names entered here, whereas a plain object would also find inherited ones
  // such as "toString".
  const methods = new Map<string, (address: Address) => void>([
    ['subscribe_account', (address) => watched.add(address.toRawString())],
    ['unsubscribe_account', (address) => watched.delete(address.toRawString())],
  ]);

  const answer = (method: string, params: unknown): Answer => {
    const apply = methods.get(method);
    if (!apply) return failure(UNKNOWN_METHOD, `Unknown method ${method}`);
    const named = v.safeParse(accounts, params);
    if (!named.success) return failure(INVALID_PARAMETERS, 'The parameters must be a list of addresses');
    // The whole list has been checked by now, so one bad address leaves the subscriptions
    // unchanged.
    named.output.forEach(apply);
    // The count is of everything watched after the change: subscribing to two accounts and then
    // leaving one gives 1.
    return { result: `${watched.size} accounts subscribed` };
  };

  socket.on('message', (frame) => {
    // Text that isn't JSON and JSON of the wrong shape both end as a failed parse, and the client
    // gets an error while the connection stays open.
    const { success, output } = v.safeParse(
      call,
      attempt(() => JSON.parse(String(frame))),
    );
    // A request without an id is answered too, with null in its place.
    if (success) send({ id: output.id ?? null, ...answer(output.method, output.params) });
    else send({ id: null, ...failure(INVALID_REQUEST, 'Not a JSON-RPC request') });
  });

  const stop = indexer.onAccountTransaction(({ accountId, txHash }) => {
    // The set holds raw addresses, so accountId has to be in raw form to match.
    if (!watched.has(accountId)) return;
    send({ method: 'account_transaction', params: { account_id: accountId, tx_hash: txHash } });
  });
  // Without this the indexer would go on reporting to a closed socket, and its listeners would
  // pile up with each connection.
  socket.on('close', stop);
}
