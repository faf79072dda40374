import type { ReactElement } from 'react';
import { View } from 'react-native';
import { useScreenScroll } from '../scroll/screen-scroll';

export type ListHeader = ReactElement | (() => ReactElement | null) | null;

/** What a list starts with: room for the screen's header, then what the caller wants there. */
export function useListHeader(header?: ListHeader) {
  const { headerOffsetStyle } = useScreenScroll();
  return (
    <>
      <View style={headerOffsetStyle} />
      {typeof header === 'function' ? header() : header}
    </>
  );
}
