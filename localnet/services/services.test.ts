/*
 * Runs the local services end to end over HTTP, on one network that is started before the tests
 * and closed after them. Its state carries over from test to test, so the tests that need a wallet
 * open their own from different seeds, and the push test has to leave no subscription behind. The
 * helpers at the top cover JSON requests and event streams; the wallet helper further down funds a
 * wallet and sends its messages.
 */
import { createHmac } from 'node:crypto';
import { Address, Cell, internal, type MessageRelaxed, toNano } from '@ton/core';
import { keyPairFromSeed } from '@ton/crypto';
import { TonClient, WalletContractV4 } from '@ton/ton';
import { issue } from '../http/tokens';
import { type Localnet, startLocalnet } from '../server';
import { usdtOf } from './battery/test-owner';

/**
 * An account made of a repeated byte. The tests use it as a recipient and as a token's subject,
 * and never sign a transfer for it.
 */
const owner = new Address(0, Buffer.alloc(32, 9));
const [alice, bob] = ['a'.repeat(64), 'b'.repeat(64)];

let localnet: Localnet;

beforeAll(async () => {
  // Port 0 lets the system pick a free port, so the tests must build their addresses from
  // localnet.url.
  localnet = await startLocalnet({ port: 0, welcome: false, quiet: true });
});
afterAll(() => localnet.close());

const get = async (path: string) => (await fetch(localnet.url + path)).json();
const post = (path: string, body: unknown, headers = {}) =>
  fetch(localnet.url + path, {
    method: 'POST',
    headers: { 'content-type': 'application/json', ...headers },
    body: JSON.stringify(body),
  });

/** Reads a stream of events up to the first whose data holds the text. */
async function eventWith(text: string, stream: Response): Promise<Record<string, string>> {
  const decoder = new TextDecoder();
  let received = '';
  for await (const chunk of stream.body as unknown as AsyncIterable<Uint8Array>) {
    // The stream option holds back a character whose bytes are split between two chunks.
    received += decoder.decode(chunk, { stream: true });
    // A blank line ends an event, and one event may arrive in several chunks, so the search runs
    // over everything received so far.
    const found = received.split('\n\n').find((event) => event.includes(text));
    // Each line is cut at its first ": " only, so "data: {"a": 1}" keeps its JSON whole. Returning
    // from the loop also cancels the stream, which ends this listener.
    if (found) return Object.fromEntries(found.split('\n').map((line) => line.split(/: (.*)/s).slice(0, 2)));
  }
  throw new Error('The stream ended');
}

test('the bridge carries a letter to whoever listens, also later, and once read not again', async () => {
  const letter = (text: string) =>
    fetch(`${localnet.url}/bridge/message?client_id=${alice}&to=${bob}&ttl=300`, {
      method: 'POST',
      body: btoa(text),
    });
  // Nobody listens yet, so the bridge has to keep this letter.
  expect((await letter('early')).status).toBe(200);
  const listen = (headers = {}) =>
    fetch(`${localnet.url}/bridge/events?client_id=${alice},${bob}`, { headers });

  const first = await eventWith(btoa('early'), await listen());
  expect(JSON.parse(first.data ?? '')).toEqual({ from: alice, message: btoa('early') });
  // Naming the last event read is what keeps the first letter from coming again.
  const stream = await listen({ 'last-event-id': first.id });
  await letter('late!');
  // The search takes the first letter of any content. Had "early" been delivered again, it would
  // be found first and the check would fail.
  expect((await eventWith('"from"', stream)).data).toContain(btoa('late!'));
});

test.each([
  ['a wallet', { device: 'phone', accounts: [{ address: owner.toString() }] }],
  ['a whole device', { device: 'phone' }],
])('a push reaches the devices that asked for the wallet, until %s is taken off', async (_, leaving) => {
  const push = { account: owner.toString(), data: { type: 'console_dapp_notification', message: 'Hello' } };
  // No device has subscribed yet. In the second round this also shows that the first one left
  // nothing behind.
  expect((await post('/localnet/push', push)).status).toBe(404);
  const accounts = [{ address: owner.toString() }];
  await post('/v1/internal/pushes/plain/subscribe', {
    locale: 'en',
    device: 'phone',
    token: 'fcm',
    accounts,
  });
  // The device must be connected before the push goes out, as the test waits for it on this
  // stream.
  const device = await fetch(`${localnet.url}/localnet/pushes/fcm`);
  await post('/localnet/push', push);
  const { data = '' } = await eventWith('Hello', device);
  // The account was pushed in its friendly form and arrives in its raw form.
  expect(JSON.parse(data)).toMatchObject({ ...push.data, account: owner.toRawString() });
  await post('/unsubscribe', leaving);
  expect((await post('/localnet/push', push)).status).toBe(404);
});

test('only a wallet that proved its key subscribes to the messages of an app', async () => {
  const body = {
    app_url: 'https://app.example',
    account: owner.toString(),
    firebase_token: 'fcm',
    commercial: true,
    silent: false,
  };
  const subscribe = async (token: string) =>
    (await post('/v1/internal/pushes/tonconnect', body, { 'x-tonconnect-auth': token })).status;
  const token = issue(owner, 'mainnet');
  // Joins the first part of another account's token to the second part of the owner's, so the two
  // halves don't belong together.
  const forged = `${issue(new Address(0, Buffer.alloc(32, 8)), 'mainnet').split('.')[0]}.${token.split('.')[1]}`;
  expect([await subscribe(''), await subscribe(forged), await subscribe(token)]).toEqual([401, 401, 200]);
});

test('the image proxy draws signed pictures of this network only', async () => {
  // The key and salt come from the same reply that the app reads, so this also checks that they
  // match what the proxy expects.
  const { cachedMediaEndpoint, cachedMediaKey, cachedMediaSalt } = (await get('/keys/all')).mainnet;
  const address = (source: string) => {
    const path = `/rs:fill:100:50:1/g:no/${Buffer.from(source).toString('base64url')}.png`;
    const signature = createHmac('sha256', Buffer.from(cachedMediaKey, 'hex'))
      .update(Buffer.from(cachedMediaSalt, 'hex'))
      .update(path)
      .digest('base64url');
    return {
      signed: `${cachedMediaEndpoint}/${signature}${path}`,
      unsigned: `${cachedMediaEndpoint}/x${path}`,
    };
  };
  const picture = address(`${localnet.url}/localnet/pictures/usdt.svg`);
  const image = await fetch(picture.signed);
  expect(image.headers.get('content-type')).toBe('image/png');
  const bytes = Buffer.from(await image.arrayBuffer());
  // A PNG starts with 8 bytes of signature, then 4 of length and 4 of chunk type, so the width is
  // at byte 16 and the height at byte 20, both big-endian.
  expect([bytes.readUInt32BE(16), bytes.readUInt32BE(20)]).toEqual([100, 50]);
  expect((await fetch(picture.unsigned)).status).toBe(403);
  // The signature is right here; the 404 comes from an address that names no picture of this
  // network.
  expect((await fetch(address('http://elsewhere.example/cat.png').signed)).status).toBe(404);
});

/** A wallet with 5 TON, driven by a library that speaks the TON HTTP API. */
async function openWallet(seed: number) {
  const client = new TonClient({ endpoint: `${localnet.url}/api/v2/jsonRPC` });
  const { publicKey, secretKey } = keyPairFromSeed(Buffer.alloc(32, seed));
  const wallet = client.open(WalletContractV4.create({ workchain: 0, publicKey }));
  await localnet.chains.mainnet.fund(wallet.address, toNano(5));
  // The sequence number is read afresh for each message, so one send has to be finished before the
  // next begins.
  const send = async (message: MessageRelaxed) =>
    wallet.sendTransfer({ seqno: await wallet.getSeqno(), secretKey, messages: [message] });
  return { client, wallet, send };
}

test('older libraries read contracts and send messages', async () => {
  const { client, wallet, send } = await openWallet(3);
  await send(internal({ to: owner, value: toNano(1), bounce: false }));
  expect(await wallet.getSeqno()).toBe(1);
  // Fees come off the 1 TON on its way, hence a lower bound instead of an exact sum.
  expect(await client.getBalance(owner)).toBeGreaterThan(toNano('0.99'));
  // The transfer above has used up sequence number 0, so the wallet can't accept it again.
  await expect(wallet.sendTransfer({ seqno: 0, secretKey: Buffer.alloc(64), messages: [] })).rejects.toThrow(
    '400',
  );
});

test('swaps bring what was quoted, there and back', async () => {
  const { wallet, send } = await openWallet(4);
  const { usdt } = localnet.assets.mainnet.jettons;
  const swap = async (from: unknown, to: unknown, fromAmount: bigint) => {
    const order = `fromAsset=${from}&toAsset=${to}&fromAmount=${fromAmount}`;
    const { address, amount, payload } = await get(`/swaps/order?${order}&wallet=${wallet.address}`);
    await send(internal({ to: address, value: BigInt(amount), body: Cell.fromBase64(payload) }));
    // The quote is asked for after the swap, with the same assets and amount, and is in smallest
    // units like the balances it is compared with.
    return Number((await get(`/swaps/calculate?${order}`)).trades[0].toAmount);
  };

  const quoted = await swap('TON', usdt, toNano(2));
  const received = await usdtOf(localnet, wallet.address);
  // Three digits allow a deviation of 0.0005 from the quote.
  expect(Number(received) / quoted).toBeCloseTo(1, 3);

  const before = await wallet.getBalance();
  const back = await swap(usdt, 'TON', received);
  // The whole amount received was sold, so nothing may be left over.
  expect(await usdtOf(localnet, wallet.address)).toBe(0n);
  // The change in balance also holds the network fees of the swap, so one digit, a deviation of
  // 0.05, has to do.
  expect(Number((await wallet.getBalance()) - before) / back).toBeCloseTo(1, 1);
});

test('the Tron relay wraps a transfer into a call of the token', async () => {
  const token = 'TR7NHqjeKQxGTCi8q8ZY4pL8otSzgjLj6t';
  const messages = [{ to: token, value: '255', assetAddress: token }];
  const reply = await post(`/api/v2/wallet/${token}/estimate`, { lifeTime: 1_900_000_000, messages });
  // The token's address as 20 bytes in hex. It stands in for the recipient too, because the
  // message is sent to the token itself.
  const account = 'a614f803b6fd780986a42c78ec9c7f77e6ded13c';
  const { request } = await reply.json();
  expect(request).toMatchObject({ feeToken: token, deadline: 1_900_000_000 });
  // The call goes to the token with no value of its own. Its data is a 4-byte selector and two
  // words of 64 digits: the recipient, then the amount, where 255 becomes ff.
  expect(request.messages).toEqual([
    { to: token, value: '0', data: `0xa9059cbb${account.padStart(64, '0')}${'ff'.padStart(64, '0')}` },
  ]);
});
