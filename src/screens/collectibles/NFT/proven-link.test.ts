/*
 * Tests the links that carry a wallet's proof and the filter for the maker's buttons. One engine,
 * started before the tests and closed after them, supplies the wallet that signs and the local
 * server that answers.
 */
import { Address, Cell, loadStateInit } from '@ton/core';
import { startTestEngine, type TestEngine } from '@/wallet/testing/startTestEngine';
import { readButtons } from './ProgrammableButtons';
import { createProvenLink } from './proven-link';

const nft = new Address(0, Buffer.alloc(32, 3)).toString();
let engine: TestEngine;
beforeAll(async () => {
  engine = await startTestEngine();
});
afterAll(() => engine.close());

test('the page that the link names lets the wallet in, and no other page does', async () => {
  const { url } = engine.localnet;
  // The address already has a query and a fragment, so the proof must join with `&` and stay ahead
  // of `#top`. `0%3A` is the encoded start of a raw address, `0:`.
  const link = await createProvenLink(engine.wallet, `${url}/club?from=card#top`, nft);
  expect(link).toMatch(/\/club\?from=card&wallet=0%3A.*#top$/);
  const welcome = await (await fetch(link)).text();
  expect(welcome).toContain(engine.wallet.address.ton.raw);

  const stateInit = new URL(link).searchParams.get('stateInit') ?? '';
  expect(loadStateInit(Cell.fromBase64(stateInit).beginParse()).code).toBeTruthy();

  // A proof made for another host is carried over to the local page, which has to refuse it.
  const elsewhere = await createProvenLink(engine.wallet, 'https://club.example/', nft);
  const stolen = await fetch(`${url}/club${new URL(elsewhere).search}`);
  expect(stolen.status).toBe(401);
});

// Odd spellings that URL parsing settles: a backslash becomes a slash, what precedes `@` is no
// host, and missing slashes are added.
test.each([
  ['https://club.example\\.evil.example/', 'https://club.example/.evil.example/?wallet='],
  ['https://club.example@evil.example', 'https://club.example@evil.example/?wallet='],
  ['HTTPS:club.example', 'https://club.example/?wallet='],
])('the page opened for "%s" is the one that the proof names', async (uri, start) => {
  const link = await createProvenLink(engine.wallet, uri, nft);
  expect(link.slice(0, start.length)).toBe(start);
  expect(new URL(link).searchParams.get('domain')).toBe(new URL(link).hostname);
});

test.each(['club.example', 'ton://transfer/x', 'javascript:alert(1)', ''])(
  '"%s" gets no proof',
  async (uri) => {
    await expect(createProvenLink(engine.wallet, uri, nft)).rejects.toThrow('No page of the web');
  },
);

// Of seven entries the first five count, 0 to 4. Entry 1 has no `uri` and drops out, and 5 doesn't
// take its place, so four remain.
test.each([
  [
    Array.from({ length: 7 }, (_, id) => ({ label: `${id}`, uri: id === 1 ? '' : '/' })),
    ['0', '2', '3', '4'],
  ],
  [{ label: 'one', uri: '/' }, []],
  ['text', []],
  [undefined, []],
])('the buttons of %j', (buttons, labels) => {
  expect(readButtons(buttons).map(({ label }) => label)).toEqual(labels);
});
