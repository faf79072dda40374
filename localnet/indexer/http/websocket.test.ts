/*
 * Drives the websocket as a client would and checks subscriptions, notices and error answers
 * against a running network. Every test gets a fresh socket and an empty list of heard messages,
 * while the network and its two people are shared. Requests go through call, which takes its
 * answer off the list, so what remains there are notices.
 */
import { once } from 'node:events';
import WebSocket from 'ws';
import { registerDomain } from '../../chain/assets/domains';
import { type Person, pay, TestNetwork } from '../test-network';

let network: TestNetwork;
let ann: Person;
let ben: Person;
let socket: WebSocket;
let heard: Record<string, unknown>[];

beforeAll(async () => {
  network = await TestNetwork.start();
  ann = await network.person();
  ben = await network.person();
});

// The message listener is attached before waiting for the connection to open, so no early message
// is missed.
beforeEach(async () => {
  heard = [];
  socket = new WebSocket(`${network.url.replace('http', 'ws')}/v2/websocket?token=any`);
  socket.on('message', (frame) => heard.push(JSON.parse(String(frame))));
  await once(socket, 'open');
});

afterEach(() => socket.close());
afterAll(() => network.close());

/**
 * The next message is taken for the answer whatever its id, so calls must go one at a time and not
 * while a notice is due.
 */
async function call(id: number, method: string, params: unknown): Promise<unknown> {
  socket.send(JSON.stringify({ id, jsonrpc: '2.0', method, params }));
  await once(socket, 'message');
  return heard.pop();
}

test('a client hears of the accounts that it subscribed to, and of no other', async () => {
  expect(await call(1, 'subscribe_account', [ann.id, ben.id])).toMatchObject({
    id: 1,
    result: expect.any(String),
  });
  expect(await call(2, 'unsubscribe_account', [ann.id])).toMatchObject({ id: 2, result: expect.any(String) });

  // Both accounts take part in this payment, but Ann's subscription was withdrawn, so one notice
  // about Ben must be all that is heard.
  const trace = await ann.send(pay(ben.address, '1'));
  await once(socket, 'message');
  expect(heard).toEqual([
    {
      jsonrpc: '2.0',
      method: 'account_transaction',
      params: { account_id: ben.id, tx_hash: expect.stringMatching(/^[0-9a-f]{64}$/) },
    },
  ]);
  const { body } = await network.get(`/v2/accounts/${ben.id}/events?limit=1`);
  expect(body.events[0]).toMatchObject({ event_id: trace });
});

test('a client hears of a domain that is registered for its wallet', async () => {
  await call(1, 'subscribe_account', [ann.id]);
  // Listening starts before the registration, because the notice may arrive while that is still
  // being awaited.
  const news = once(socket, 'message');
  await registerDomain(network.chain, network.assets.domains, ann.address, 'ann');
  await news;
  expect(heard).toMatchObject([{ params: { account_id: ann.id } }]);
});

test('what is no request is answered and harms nobody', async () => {
  expect(await call(1, 'subscribe_account', ['nobody'])).toMatchObject({ id: 1, error: { code: -32602 } });
  // The name toString exists on every plain object, so this also shows that inherited names don't
  // pass for methods.
  expect(await call(2, 'toString', [])).toMatchObject({ id: 2, error: { code: -32601 } });
  socket.send('{');
  await once(socket, 'message');
  expect(heard.pop()).toMatchObject({ id: null, error: { code: -32600 } });
  // The same socket must still serve a proper request after three faulty ones.
  expect(await call(3, 'subscribe_account', [ann.id])).toMatchObject({ id: 3, result: expect.any(String) });
});
