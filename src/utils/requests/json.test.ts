/*
 * Checks that long integers keep their digits in both directions.
 */
import { readJson, writeJson } from './json';

// 9007199254740991 is 2^53 - 1, the largest safe integer, and stays a number; two more and it is
// quoted before the second parse. Digits within a string belong to the string's token and stay
// untouched.
test.each([
  ['{"balance": 9007199254740993}', { balance: '9007199254740993' }],
  ['[-9007199254740993,9007199254740991]', ['-9007199254740993', 9007199254740991]],
  ['[12345678901234567, 0.50000000000000000, 1e21]', ['12345678901234567', 0.5, 1e21]],
  [
    String.raw`{"comment":"\"total\":12345678901234567,","amount":12345678901234567}`,
    { comment: '"total":12345678901234567,', amount: '12345678901234567' },
  ],
  ['[012345678901234567]', undefined],
  ['', null],
  ['<html>Welcome to our hotel</html>', undefined],
])('%s is read to the last digit', (text, value) => {
  expect(readJson(text)).toEqual(value);
});

test('a bigint is written to the last digit', () => {
  expect(writeJson({ balance: 2n ** 64n + 1n, loss: [-1n], text: '1' })).toBe(
    '{"balance":18446744073709551617,"loss":[-1],"text":"1"}',
  );
});
