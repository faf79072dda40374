import { renderHook } from '@testing-library/react-native';
import { linkResolverPort } from '@/navigation/links';
import { usePageOpen } from '@/navigation/open-requests';
import { useLinkFilter } from './useLinkFilter';

jest.mock('@/navigation/open-requests');

const LINK = 'ton://transfer/a';
const PAGE = 'https://shop.test/';

test.each([
  ['shows', async () => true, [LINK, PAGE]],
  ['lies under a sheet', null, [PAGE]],
])('a page that %s follows its links to %j', async (_, open, expected) => {
  linkResolverPort.provide((url) => (url === LINK ? () => {} : null));
  jest.mocked(usePageOpen).mockReturnValue(() => open);
  const followed: string[] = [];

  const { result } = await renderHook(() => useLinkFilter((url) => followed.push(url) > 0));
  for (const url of [LINK, PAGE]) result.current?.(url, async () => PAGE);
  expect(followed).toEqual(expected);
});
