/*
 * Checks that the browser's parameters go into an address and come out again without a trace.
 */
import { addParameters, removeParameters } from './own-parameters';

/**
 * The second test writes the escaped slash plainly, so comparing values would miss it. Its x=token
 * stays, as names alone count.
 */
const own = 'utm_source=verdane&token=a%2Fb';

test.each([
  ['https://a.test', 'https://a.test?utm_source=verdane&token=a%2Fb'],
  ['https://a.test/?x=1', 'https://a.test/?x=1&utm_source=verdane&token=a%2Fb'],
  ['https://a.test/#/pools?x=1', 'https://a.test/?utm_source=verdane&token=a%2Fb#/pools?x=1'],
])('%s is opened as %s, and shown as it was', (shown, opened) => {
  expect(addParameters(shown, own)).toBe(opened);
  expect(removeParameters(opened, own)).toBe(shown);
});

test('own parameters are hidden wherever a page has moved them and however it writes them', () => {
  expect(removeParameters('https://a.test/b?token=a/b&x=token&utm_source=verdane', own)).toBe(
    'https://a.test/b?x=token',
  );
});
