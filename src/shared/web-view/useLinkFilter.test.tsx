import { NavigationContext } from '@react-navigation/native';
import { renderHook } from '@testing-library/react-native';
import type { ContextType, PropsWithChildren } from 'react';
import { linkResolverPort } from '@/navigation/links';
import { useLinkFilter } from './useLinkFilter';

const LINK = 'ton://transfer/a';
const PAGE = 'https://shop.test/';

test.each([
  ['shows', [LINK, PAGE], true],
  ['lies under a sheet', [PAGE], false],
])('a page that %s goes on to %j', async (_, expected, isFocused) => {
  linkResolverPort.provide((url) => (url === LINK ? () => {} : null));
  const screen = { isFocused: () => isFocused } as ContextType<typeof NavigationContext>;
  const wrapper = (props: PropsWithChildren) => <NavigationContext value={screen} {...props} />;
  const followed: string[] = [];

  const { result } = await renderHook(() => useLinkFilter((url) => followed.push(url) > 0), { wrapper });
  for (const url of [LINK, PAGE]) result.current?.(url, async () => PAGE);
  expect(followed).toEqual(expected);
});
