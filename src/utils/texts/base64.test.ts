/*
 * Checks that documents are read with or without padding or percent-encoding, and how bytes are
 * written.
 */
import { decodeToObj, encodeBytes, encodeObj } from './base64';

test.each([
  ['plain', 'eyJhIjoiPz8+In0=', { a: '??>' }],
  ['without padding', 'eyJhIjoiPz8+In0', { a: '??>' }],
  ['percent-encoded', 'eyJhIjoiPz8%2BIn0%3D', { a: '??>' }],
  ['no JSON', 'ew==', null],
  ['a byte beyond ASCII', encodeObj({ a: 'é' }), { a: 'é' }],
])('reads a document: %s', (_case, text, value) => {
  expect(decodeToObj(text)).toEqual(value);
});

test('malformed percent-encoding is an error', () => {
  expect(() => decodeToObj('%zz')).toThrow(URIError);
});

// The first three bytes split into the six-bit values 62, 63, 63, 62, which covers both "+" and
// "/".
test('bytes are written in the standard alphabet', () => {
  expect(encodeBytes(Uint8Array.of(0xfb, 0xff, 0xfe, 0x00))).toBe('+//+AA==');
});
