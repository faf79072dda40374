/*
 * Runs both text helpers over tables of inputs, cutting around a token and shortening a name.
 */
import { replaceString, toShortName } from './text';

const mark = (match: string, index: number, offset: number) => ({ match, index, offset });

// Matches sit at odd indexes, and a token at the start leaves an empty first piece.
test.each([
  ['Earn %apy now', '%apy', ['Earn ', { match: '%apy', index: 1, offset: 5 }, ' now']],
  ['%APY and %apy', '%apy', ['', mark('%APY', 1, 0), ' and ', mark('%apy', 3, 9), '']],
  ['a.b axb', 'a.b', ['', mark('a.b', 1, 0), ' axb']],
  ['nothing', '%apy', ['nothing']],
])('puts pieces into "%s"', (text, token, pieces) => {
  expect(replaceString(text, token, mark)).toEqual(pieces);
});

test.each([
  [' Shop\r\n\n of \u202elamp\u2069 ', 'Shop of lamp'],
  ['👩‍🚀'.repeat(4), '👩‍🚀👩‍🚀👩‍🚀👩‍🚀'],
  ['Lamps and chairs', 'Lamps and ch…'],
])('a stranger’s name is %j, and is shown as "%s"', (name, shown) => {
  // Each astronaut is three code points, so four make exactly 12.
  expect(toShortName(name, 12)).toBe(shown);
});
