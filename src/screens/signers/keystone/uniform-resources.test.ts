/*
 * Tests the reading and writing of Keystone codes against the registry library. Keys are encoded
 * by the library and read by `createPartReader` and `readAccount`, while sign requests are written
 * by `encodeSignRequest` and decoded by the library. A mistake made alike in our reading and
 * writing would thus still show.
 */
import {
  CryptoHDKey,
  CryptoKeypath,
  PathComponent,
  TonSignRequest,
  URRegistryDecoder,
} from '@keystonehq/bc-ur-registry-ton';
import { createPartReader, encodeSignRequest, readAccount, type UniformResource } from './uniform-resources';

const fingerprint = Buffer.from('0000000a', 'hex');
const components = [
  new PathComponent({ index: 44, hardened: true }),
  new PathComponent({ index: 1, hardened: false }),
];

/**
 * Fragments of at most 20 bytes split even the 32-byte key, so there are parts to shuffle and to
 * lose.
 */
const encodeKey = (key: Buffer, origin?: CryptoKeypath) =>
  new CryptoHDKey({ isMaster: false, key, origin, name: 'Vault' }).toUREncoder(20).encodeWhole();

/**
 * Makes a new reader for each call unless a test passes its own to go on with.
 */
const readAll = (parts: string[], read = createPartReader()) => parts.map(read);

/**
 * `encodeWhole` gives just the parts that are needed, so the last answer is the resource.
 */
const readWhole = (parts: string[]) => readAll(parts).at(-1) as UniformResource;

test('parts count in any order, and only those of the resource that shows', () => {
  const [own, another] = [encodeKey(Buffer.alloc(32, 1)), encodeKey(Buffer.alloc(32, 2))];
  // The first part of `own` displaces the other key, and its last one completes the resource. The
  // repeated `own[0]` is `incomplete` again because the reader starts anew after a success.
  const results = readAll([another[0], ...own.toReversed(), own[0]]);
  expect(results).toEqual([
    ...own.map(() => 'incomplete'),
    expect.objectContaining({ type: 'crypto-hdkey' }),
    'incomplete',
  ]);
});

test.each([
  'https://site.example',
  'ur:crypto-hdkey/oyadgd',
  // Sound but for the number of parts, for which the decoder would fill the memory.
  'ur:bytes/1-30000000/lpadcyadsosrlabkahfyaeaeaeaecngaghtp',
  // A list without end, and one that claims to be long.
  'ur:bytes/1-1/neprprhshd',
  'ur:bytes/1-1/nybszmzmzmahgazevs',
])('%s is refused, and the reading begins anew', (text) => {
  const read = createPartReader();
  const [first, ...rest] = encodeKey(Buffer.alloc(32, 1));
  read(first);
  expect(read(text)).toBeNull();
  // Had the first part survived the refused text, the last of these would complete the key.
  expect(readAll(rest, read)).toEqual(rest.map(() => 'incomplete'));
});

// Index 44 hardened and index 1 not give `44'/1`, which `readAccount` prefixes with `m/`. An
// origin without components has no path, so its fingerprint alone gives no derivation.
test.each([
  [new CryptoKeypath(components, fingerprint), { xfp: '0000000a', path: "m/44'/1" }],
  [new CryptoKeypath([], fingerprint), undefined],
  [undefined, undefined],
])('an account has its derivation if the device tells it (%#)', (origin, keystone) => {
  const account = readAccount(readWhole(encodeKey(Buffer.alloc(32, 1), origin)));
  expect(account).toEqual({ publicKey: '01'.repeat(32), name: 'Vault', keystone });
});

// The first key has 33 bytes where 32 are required; the second has a path, but no fingerprint of 4
// bytes to go with it.
test.each([
  [Buffer.alloc(33, 1), undefined],
  [Buffer.alloc(32, 1), new CryptoKeypath(components)],
])('a key of another kind, or a path without its fingerprint, is refused (%#)', (key, origin) => {
  expect(() => readAccount(readWhole(encodeKey(key, origin)))).toThrow();
});

// With fragments of at most 200 bytes, a message of 300 needs two parts and one of 30 fits into
// one. The path `m/undefined` doesn't match the expected form, so that request goes out without a
// derivation and is still shown.
test.each([
  ['transaction', 300, { xfp: '0000000a', path: "m/44'/1" }, "44'/1", 2, 1],
  ['ton-proof', 30, undefined, undefined, 1, 2],
  ['ton-proof', 30, { xfp: '0000000a', path: 'm/undefined' }, undefined, 1, 2],
] as const)('a request for a %s (%#)', (messageType, length, keystone, path, partCount, dataType) => {
  const message = Buffer.alloc(length, 7);
  const parts = encodeSignRequest({ message, messageType, address: 'UQ', keystone });
  expect(parts).toHaveLength(partCount);

  // The library's own decoder is used, so this test doesn't depend on `createPartReader`.
  const decoder = new URRegistryDecoder();
  for (const part of parts) decoder.receivePart(part);
  const request = TonSignRequest.fromCBOR(decoder.resultUR().cbor);
  expect({
    message: request.getSignData(),
    dataType: request.getDataType(),
    path: request.getDerivationPath(),
    address: request.getAddress(),
    origin: request.getOrigin(),
    id: request.getRequestId(),
  }).toEqual({
    message,
    dataType,
    path,
    address: 'UQ',
    origin: 'Verdane Mobile',
    id: undefined,
  });
});
