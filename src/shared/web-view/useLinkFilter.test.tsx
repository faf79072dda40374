/*
 * Checks that a page's links to the wallet are dropped while something lies over the page, and
 * that its web links still get through.
 */
import { renderHook } from '@testing-library/react-native';
import { linkResolverPort } from '@/navigation/links';
import { usePageIsBare } from '@/navigation/open-requests';
import { useLinkFilter } from './useLinkFilter';

jest.mock('@/navigation/open-requests');

const LINK = 'ton://transfer/a';
const PAGE = 'https://shop.test/';

test.each([
  ['shows', true, [LINK, PAGE]],
  ['lies under a sheet', false, [PAGE]],
])('a page that %s follows its links to %j', async (_, isBare, expected) => {
  // Null means that the wallet has no use for the address.
  linkResolverPort.provide((url) => (url === LINK ? () => {} : null));
  jest.mocked(usePageIsBare).mockReturnValue(() => isBare);
  const followed: string[] = [];

  // `push` returns the new length, so this records the address and answers true.
  const { result } = await renderHook(() => useLinkFilter((url) => followed.push(url) > 0));
  for (const url of [LINK, PAGE]) result.current?.(url, async () => PAGE);
  expect(followed).toEqual(expected);
});
