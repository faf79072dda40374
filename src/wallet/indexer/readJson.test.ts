/*
 * Checks that `readJson` keeps long whole numbers exact: 9007199254740991, the largest safe
 * integer, stays a number, while 9007199254740993, which would round to 9007199254740992, comes as
 * text.
 */
import { readJson } from './readJson';

test.each([
  ['{"balance": 9007199254740993}', { balance: '9007199254740993' }],
  ['[-9007199254740993,9007199254740991]', ['-9007199254740993', 9007199254740991]],
  ['[12345678901234567, 0.50000000000000000, 1e21]', ['12345678901234567', 0.5, 1e21]],
  [
    String.raw`{"comment":"\"total\":12345678901234567,","amount":12345678901234567}`,
    { comment: '"total":12345678901234567,', amount: '12345678901234567' },
  ],
  ['', null],
  ['<html>Welcome to our hotel</html>', undefined],
])('%s is read to the last digit', (text, value) => {
  expect(readJson(text)).toEqual(value);
});
