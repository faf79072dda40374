/*
 * Checks that a code whose path ends in signer/link is refused under several prefixes, while the
 * same words inside a query are left to the link resolver.
 */
import { linkResolverPort } from '@/navigation/links';
import { handleScannedCode } from './handleScannedCode';

test.each([
  ['verdane://signer/link?pk=1', false],
  ['verdane:///signer/link/?pk=1', false],
  ['ton://signer/link?pk=1', false],
  ['https://app.verdane.example/signer/link?pk=1', false],
  ['ton://transfer?text=signer/link', true],
])('a code that claims to be a payment pairs no wallet: %s', (code, isFollowed) => {
  const follow = jest.fn();
  // This resolver accepts whatever it gets, so a false result can come from the handler's own
  // check alone.
  linkResolverPort.provide(() => follow);
  expect(handleScannedCode(code)).toBe(isFollowed);
  expect(follow).toHaveBeenCalledTimes(Number(isFollowed));
});
