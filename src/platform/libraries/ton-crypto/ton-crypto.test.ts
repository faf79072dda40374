import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import * as originalCore from '@ton/core';
import * as original from '@ton/crypto';
import * as substitute from '.';

type Core = typeof originalCore;

/** As the app runs it: with our module in the place of @ton/crypto, and the polyfill in that of Node's `Buffer`. */
function inApp<Result>(run: (core: Core) => Result): Result {
  const nodeBuffer = Buffer;
  globalThis.Buffer = require('buffer/').Buffer;
  jest.resetModules();
  jest.doMock('@ton/crypto', () => substitute);
  try {
    // Loaded afresh after the reset, so it picks up the mock and the replaced Buffer;
    // `originalCore`, imported above, keeps the real ones.
    return run(require('@ton/core'));
  } finally {
    // This happens as soon as `run` returns, so `run` must be synchronous.
    globalThis.Buffer = nodeBuffer;
  }
}

test('hashes equal the original’s: around the block boundaries, of views, and of texts', () => {
  const hashAll = (hash: typeof original.sha256_sync) => {
    const bytes = Buffer.from(Array.from({ length: 300 }, (_, index) => index * 7));
    // Lengths 0 to 259 cross the padding limits of 64-byte blocks, such as 55 and 56. The start
    // moves by 0 to 4, so a hash that ignored a view's offset would differ.
    const views = Array.from({ length: 260 }, (_, length) =>
      bytes.subarray(length % 5, (length % 5) + length),
    );
    return [...views, '', 'abc', 'cafe', 'Привет 💎', '\ud800'].map((source) => hash(source).toString('hex'));
  };
  expect(inApp(() => hashAll(substitute.sha256_sync))).toEqual(hashAll(original.sha256_sync));
});

test('@ton/core computes the same addresses, proofs and signatures with it', () => {
  const compute = ({ beginCell, comment, contractAddress, convertToMerkleProof, ...core }: Core) => {
    const { publicKey, secretKey } = original.keyPairFromSeed(Buffer.alloc(32, 7));
    const code = comment('A chain of cells. '.repeat(40));
    const data = beginCell().storeUint(5, 3).storeBuffer(publicKey).storeRef(code).endCell();
    const signature = core.safeSign(data, secretKey);
    return {
      address: contractAddress(0, { code, data }).toString(),
      proof: convertToMerkleProof(data).hash().toString('hex'),
      signature: signature.toString('hex'),
      domainSignature: core.domainSign({ data: data.hash(), secretKey }).toString('hex'),
      verdicts: [data, code].map((cell) => core.safeSignVerify(cell, signature, publicKey)),
    };
  };
  // The signature is over `data`, so it verifies for that cell and not for `code`. Stating the
  // verdicts keeps two equally wrong runs from passing.
  expect(inApp(compute)).toEqual({ ...compute(originalCore), verdicts: [true, false] });
});

test('it has all that @ton/core takes from @ton/crypto', () => {
  const folder = dirname(require.resolve('@ton/core'));
  const used = readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.js') && !file.endsWith('.spec.js'))
    .flatMap((file) => [...readFileSync(join(folder, file), 'utf8').matchAll(/\bcrypto_1\.(\w+)/g)])
    .map(([, name]) => name);
  expect(new Set(used)).toEqual(new Set(Object.keys(substitute)));
});
