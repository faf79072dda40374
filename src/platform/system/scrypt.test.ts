/*
 * Holds both implementations to the same published key, so that phone and browser derive alike
 * from one password.
 */
import { scrypt as onPhone } from './scrypt';
import { scrypt as inBrowser } from './scrypt.web';

test.each([
  ['phone', onPhone],
  ['browser', inBrowser],
])('the %s derives the test vector of RFC 7914', async (_, scrypt) => {
  const key = await scrypt(Buffer.from('password'), Buffer.from('NaCl'), {
    N: 1024,
    r: 8,
    p: 16,
    length: 16,
  });
  expect(Buffer.from(key).toString('hex')).toBe('fdbabe1c9d3472007856e7190d01e9fe');
});
