/*
 * Pins the length from which a domain is shortened, one case on either side.
 */
import { maskifyDomain } from './helpers';

test.each([
  ['twenty-four-char-dom.ton', 'twenty-four-char-dom.ton'],
  ['twenty-five-chars-dom.ton', 'twenty-f...hars-dom.ton'],
])('%s is shown as %s', (domain, shown) => {
  expect(maskifyDomain(domain)).toBe(shown);
});
