/*
 * Tests tables turned into models and API classes, with `fetch` replaced so that nothing leaves
 * the process. Two small models serve both halves: first the renaming by itself, then the URL,
 * headers and body that a call produces, the refusal of incomplete calls and the moment at which a
 * reply is parsed.
 */
import { asBody, defineApi, inBody, inHeader, inPath, inQuery, required } from './defineApi';
import { defineModel, field, listOf, optional } from './defineModel';
import { Configuration } from './runtime';

// Puts the real `fetch` back, so calls recorded in one test don't count in the next.
afterEach(() => jest.restoreAllMocks());

const item = defineModel({ itemId: field<number>('item_id'), shortName: optional('short_name') });
const page = defineModel({ items: field('all_items', listOf(item)), first: optional('first', item) });

test('a model renames its keys both ways and drops the others', () => {
  const record = page.fromJSON({ all_items: [{ item_id: 1, short_name: null, other: 2 }] });
  // The strict comparison matters: a `shortName` holding undefined would fail, so a null optional
  // key must leave no field at all.
  expect(record).toStrictEqual({ items: [{ itemId: 1 }] });
  expect(JSON.stringify(page.toJSON(record))).toBe('{"all_items":[{"item_id":1}]}');
  expect([page.fromJSON(null), page.toJSON(null), page.toJSON()]).toEqual([null, null, undefined]);
  // `instanceOf` looks at whether the name is present, not at its value, so a null `itemId`
  // passes.
  expect([item.instanceOf({ itemId: null }), item.instanceOf({ shortName: 'a' })]).toEqual([true, false]);
  // A required list that is missing isn't defaulted: `listOf` calls `map` on undefined and throws.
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
    store: { method: 'PUT', path: '/items', parameters: { body: required(asBody()) } },
  });
  const api = new Api(
    new Configuration({ basePath: 'https://api.example', headers: { Authorization: 'key' } }),
  );
  // Makes a new `Response` for each call, because a body can be read just once.
  const answer = (body: string) =>
    jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response(body));

  test('puts each parameter in its place', async () => {
    const fetch = answer('{"all_items":[]}');
    // `beforeLt` is left out and must not show up in the query, while the list in `args` repeats
    // its key.
    await api.list({ accountId: '0:ab', args: ['a', 'b'], limit: 5, acceptLanguage: 'ru' });
    await expect(api.add({ item: { itemId: 1 } })).resolves.toBeUndefined();
    await api.add();
    const bytes = new Uint8Array([1, 2]);
    await api.store({ body: bytes });

    const json = { Authorization: 'key', 'Content-Type': 'application/json' };
    expect(fetch.mock.calls.map(([url, init]) => [url, init?.headers, init?.body])).toEqual([
      [
        'https://api.example/0%3Aab/items?args=a&args=b&limit=5',
        { Authorization: 'key', 'Accept-Language': 'ru' },
        undefined,
      ],
      ['https://api.example/items', json, '{"item_id":1}'],
      ['https://api.example/items', json, undefined],
      [
        'https://api.example/items',
        { Authorization: 'key', 'Content-Type': 'application/octet-stream' },
        bytes,
      ],
    ]);
  });

  test('sends nothing without a required parameter', async () => {
    const fetch = answer('');
    // @ts-expect-error The limit is required.
    await expect(api.list({ accountId: '0:ab' })).rejects.toMatchObject({
      field: 'limit',
      message: 'Required parameter requestParameters.limit was null or undefined when calling list.',
    });
    expect(fetch).not.toHaveBeenCalled();
  });

  test('fails on a body that is no JSON only when its value is read', async () => {
    answer('<html>');
    // The raw call already resolves here; parsing waits for `value()`.
    const response = await api.listRaw({ accountId: '0:ab', limit: 5 });
    await expect(response.value()).rejects.toThrow('JSON');
  });
});
