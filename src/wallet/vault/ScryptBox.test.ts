/*
 * Opens an envelope that Node's scrypt and sealBox produced without ScryptBox, and compares the
 * salts of two encryptions of one text.
 */
import { scryptSync } from 'node:crypto';
import { sealBox } from '@ton/crypto';
import { ScryptBox } from './ScryptBox';

test('opens an envelope by its own cost, also one above ours', async () => {
  const cost = { N: 32768, r: 9, p: 2 };
  const salt = Buffer.alloc(32, 7);
  // Scrypt needs about 128 * N * r bytes, here 37.7 million, which is over Node's default limit of
  // 32 MiB.
  const key = scryptSync('пароль', salt, 32, { ...cost, maxmem: 2 ** 28 });
  const ct = sealBox(Buffer.from('naïve 🔑'), salt.subarray(0, 24), key).toString('hex');
  const envelope = { kind: 'encrypted-scrypt-tweetnacl', ...cost, salt: salt.toString('hex'), ct };
  expect(await ScryptBox.decrypt('пароль', envelope)).toBe('naïve 🔑');
});

test('never uses a salt, and so a nonce, twice', async () => {
  const [first, second] = await Promise.all([ScryptBox.encrypt('1', 'text'), ScryptBox.encrypt('1', 'text')]);
  expect(first.salt).not.toBe(second.salt);
});
