/*
 * Tests the REST layer from three sides: real API classes against a local network, models
 * converting records on their own, and a small API defined here whose requests are caught by a
 * replaced fetch. The first test needs the real fetch and the later ones replace it, so mocks are
 * restored after every test. The small page and item models are shared by the conversion tests and
 * the sample API.
 */
import { Address, toNano } from '@ton/core';
import { config } from '../../config/config';
import { startTestNetwork } from '../../testing/startTestNetwork';
import { AccountsApi, BlockchainApi } from './apis';
import { defineApi, inBody, inHeader, inPath, inQuery } from './defineApi';
import { defineModel, field, listOf, required } from './defineModel';
import { Configuration, createRestConfiguration } from './runtime';

afterEach(() => jest.restoreAllMocks());

test('accounts are read from the network that the configuration was built for', async () => {
  const localnet = await startTestNetwork();
  try {
    const address = new Address(0, Buffer.alloc(32, 8));
    const accountId = address.toRawString();
    // Five coins are 5 * 10^9 nano units, the 5e9 expected as the balance below. Only mainnet is
    // funded, so the same account can later be missing on testnet.
    await localnet.chains.mainnet.fund(address, toNano(5));
    // Both endpoints must be set before a configuration is created, because it copies its endpoint
    // at that moment. The second argument, true, selects testnet.
    await config.set({ skyvaneV2Endpoint: localnet.url });
    await config.set({ skyvaneV2Endpoint: `${localnet.url}/testnet` }, true);
    const mainnet = createRestConfiguration();
    const accounts = new AccountsApi(mainnet);

    expect(await accounts.getAccount({ accountId })).toMatchObject({
      balance: 5e9,
      status: 'uninit',
      getMethods: [],
    });
    const { balance, storage } = await new BlockchainApi(mainnet).getRawAccount({ accountId });
    expect([balance, storage.usedCells]).toEqual([5e9, expect.any(Number)]);
    // The 404 proves that the testnet configuration goes to its own endpoint: the mainnet one has
    // just found this account.
    await expect(
      new BlockchainApi(createRestConfiguration(true)).getRawAccount({ accountId }),
    ).rejects.toMatchObject({
      response: { status: 404 },
    });

    const { wallet } = await (await fetch(`${localnet.url}/v2/dns/alice.ton/resolve`)).json();
    const { publicKey } = await accounts.getPublicKeyByAccountID({ accountId: wallet.address });
    // Sixty-four hexadecimal digits are the 32 bytes of a public key.
    expect(publicKey).toMatch(/^[\da-f]{64}$/);
  } finally {
    await localnet.close();
  }
});

const item = defineModel({ itemId: required(field<number>('item_id')), shortName: field('short_name') });
const page = defineModel({ items: required(field('all_items', listOf(item))), first: field('first', item) });

test('a model renames its keys both ways and drops the others', () => {
  const record = page.fromJSON({ all_items: [{ item_id: 1, short_name: null, other: 2 }] });
  // toStrictEqual also fails on keys set to undefined, so the null short_name and the missing
  // first must leave no key behind.
  expect(record).toStrictEqual({ items: [{ itemId: 1 }] });
  expect(JSON.stringify(page.toJSON(record))).toBe('{"all_items":[{"item_id":1}]}');
  // An absent record passes through as it came: null stays null and undefined stays undefined.
  expect([page.fromJSON(null), page.toJSON(null), page.toJSON()]).toEqual([null, null, undefined]);
  // What counts is that the required key exists, even with null in it; an optional key alone isn't
  // enough.
  expect([item.instanceOf({ itemId: null }), item.instanceOf({ shortName: 'a' })]).toEqual([true, false]);
  expect(() => page.fromJSON({})).toThrow();
});

describe('an operation', () => {
  const Api = defineApi({
    list: {
      method: 'GET',
      path: '/{account_id}/items',
      parameters: {
        accountId: inPath('account_id'),
        args: inQuery<string[]>('args'),
        beforeLt: inQuery<number>('before_lt'),
        limit: required(inQuery<number>('limit')),
        acceptLanguage: inHeader('Accept-Language'),
      },
      reply: page,
    },
    add: { method: 'POST', path: '/items', parameters: { item: inBody(item) } },
  });
  const api = new Api(
    new Configuration({ basePath: 'https://api.example', headers: { Authorization: 'key' } }),
  );
  const answer = (body: string) =>
    jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response(body));

  test('puts each parameter in its place', async () => {
    const fetch = answer('{"all_items":[]}');
    // No beforeLt is given and the expected URL has no trace of it, while the array becomes a
    // repeated key: args=a&args=b.
    await api.list({ accountId: '0:ab', args: ['a', 'b'], limit: 5, acceptLanguage: 'ru' });
    await expect(api.add({ item: { itemId: 1 } })).resolves.toBeUndefined();
    // Even without an item the JSON content type is expected, with an undefined body.
    await api.add();

    const json = { Authorization: 'key', 'Content-Type': 'application/json' };
    expect(fetch.mock.calls.map(([url, init]) => [url, init?.headers, init?.body])).toEqual([
      [
        'https://api.example/0%3Aab/items?args=a&args=b&limit=5',
        { Authorization: 'key', 'Accept-Language': 'ru' },
        undefined,
      ],
      ['https://api.example/items', json, '{"item_id":1}'],
      ['https://api.example/items', json, undefined],
    ]);
  });

  test('sends nothing without a required parameter', async () => {
    const fetch = answer('');
    // @ts-expect-error The limit is required.
    await expect(api.list({ accountId: '0:ab' })).rejects.toMatchObject({
      field: 'limit',
      message: 'Required parameter requestParameters.limit was null or undefined when calling list.',
    });
    // The rejection alone wouldn't show that the check comes before sending.
    expect(fetch).not.toHaveBeenCalled();
  });

  test('fails on a body that is no JSON only when its value is read', async () => {
    answer('<html>');
    // This await has to succeed: the text is parsed by value(), not on arrival.
    const response = await api.listRaw({ accountId: '0:ab', limit: 5 });
    await expect(response.value()).rejects.toThrow('JSON');
  });
});
