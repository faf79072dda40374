import * as Base64 from './base64';

test.each([
  ['plain', 'eyJhIjoiPz8+In0=', { a: '??>' }],
  ['without padding', 'eyJhIjoiPz8+In0', { a: '??>' }],
  ['percent-encoded', 'eyJhIjoiPz8%2BIn0%3D', { a: '??>' }],
  ['no JSON', Base64.encodeStr('{'), null],
])('reads a document: %s', (_case, text, value) => {
  expect(Base64.decodeToObj(text)).toEqual(value);
});

test('malformed percent-encoding is an error', () => {
  expect(() => Base64.decodeToObj('%zz')).toThrow(URIError);
});

test('bytes keep their values, a character each', () => {
  const bytes = Uint8Array.from({ length: 256 }, (_, byte) => byte);
  const text = Base64.decodeToStr(Base64.encodeBytes(bytes));
  expect([...text].map((character) => character.charCodeAt(0))).toEqual([...bytes]);
  expect(Base64.encodeStr(text)).toBe(Base64.encodeBytes(bytes));
});

test('a document encoded for a URL survives being encoded once more', () => {
  const once = Base64.encodeUrlSafeObj({ a: '??>' });
  expect(once).not.toMatch(/[+/=]/);
  expect(Base64.decodeToUrlSafeObj(Base64.toUrlSafe(once))).toEqual({ a: '??>' });
});
