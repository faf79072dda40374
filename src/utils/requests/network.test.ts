/*
 * Checks the whole path of a request through the network object: how parameters become a query or
 * a body, and which replies resolve. Only the global fetch is replaced, so the query, JSON and
 * HTTP helpers run for real.
 */
import { device } from '@/platform/system/device';
import { network } from './network';

// Also puts back the replaced device.os, so that one case's platform doesn't leak into the next.
afterEach(() => jest.restoreAllMocks());

const answer = (body: string | null, status = 200) =>
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response(body, { status }));

test.each([
  ['get', { params: { address: '0:ab', limit: 5, next: undefined } }, '?address=0%3Aab&limit=5', undefined],
  ['get', { params: {} }, '', undefined],
  ['post', { params: { boc: 'te6' } }, '', '{"boc":"te6"}'],
  ['delete', {}, '', undefined],
] as const)('%s with %j', async (method, options, query, body) => {
  const fetch = answer('{}');
  await network[method]('https://api.example/x', { ...options, headers: { Build: '1' } });

  const [url, request] = fetch.mock.lastCall ?? [];
  expect(url).toBe(`https://api.example/x${query}`);
  expect(request).toMatchObject({ method: method.toUpperCase(), body });
  // Headers lists its names in lower case, hence "build". Without a body no content type is
  // expected.
  expect(Object.fromEntries(new Headers(request?.headers))).toEqual({
    build: '1',
    ...(body && { 'content-type': 'application/json' }),
  });
});

// A 204 must be built with a null body, or the Response constructor throws. Its empty text reads
// as null and "<html>" as undefined; both become an empty object.
test.each([
  [500, '{"error":"later"}', { ok: false, data: { error: 'later' } }],
  [204, null, { ok: true, data: {} }],
  [200, '<html>', { ok: true, data: {} }],
])('a reply of status %i with the body %s is an answer', async (status, body, expected) => {
  answer(body, status);
  await expect(network.get('https://api.example', {})).resolves.toMatchObject({ status, ...expected });
});

/** Android's client drops the length of a compressed reply, and takes one that broke off for whole. */
test.each([
  ['android', '{"name":"Zoë"}', 15, true],
  ['android', '{"name":"Zoë"}', 16, false],
  ['android', '{}', undefined, true],
  ['android', '', 0, true],
  ['android', '', 2, false],
  ['ios', '{}', 22, true],
] as const)('on %s, %j with an announced length of %s: whole is %s', async (os, body, length, isWhole) => {
  jest.replaceProperty(device, 'os', os);
  // The length counts bytes, not characters: {"name":"Zoë"} has 14 characters but 15 bytes in
  // UTF-8, so 16 announces one byte more than came.
  const headers = length === undefined ? undefined : { 'Content-Length': String(length) };
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response(body, { headers }));
  const reply = network.get('https://api.example', {});
  await (isWhole
    ? expect(reply).resolves.toMatchObject({ ok: true })
    : expect(reply).rejects.toThrow('Network Error'));
});

test('a reply that breaks off is none', async () => {
  // The fetch itself succeeds here; the error comes only while the body is read, which has to fail
  // the request just the same.
  const brokenOff = new ReadableStream({ pull: (body) => body.error(new TypeError('connection lost')) });
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response(brokenOff));
  await expect(network.get('https://api.example', {})).rejects.toThrow('Network Error');
});
