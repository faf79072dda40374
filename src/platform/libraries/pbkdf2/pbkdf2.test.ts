/*
 * Checks that the phone's key derivation, run through the module beside this test, gives the same
 * 64 bytes as the Node implementation for one phrase, salt and iteration count.
 */
import { pbkdf2_sha512 as deriveOnPhone } from '@ton/crypto-primitives/dist/native/pbkdf2_sha512';
import { pbkdf2_sha512 as deriveInNode } from '@ton/crypto-primitives/dist/node/pbkdf2_sha512';

jest.mock('react-native-fast-pbkdf2', () => require('.'), { virtual: true });

test('a phone derives the same key from a recovery phrase as every other wallet', async () => {
  const phrase = Buffer.from('one two three', 'utf8');
  const expected = await deriveInNode(phrase, 'TON default seed', 1000, 64);
  expect(await deriveOnPhone(phrase, 'TON default seed', 1000, 64)).toEqual(expected);
});
