import { useCallback } from 'react';
import type { NativeScrollEvent } from 'react-native';
import { scheduleOnRN } from 'react-native-worklets';
import type { HeaderType } from './screen-scroll';
import { settleLargeHeader } from './scroll-rules';

/** For the UI thread, once a content has come to rest: it doesn't stay where a large title is half collapsed. */
export function useHeaderSettling(headerType: HeaderType | undefined, scroll: (y: number) => void) {
  return useCallback(
    (event: NativeScrollEvent) => {
      'worklet';
      if (headerType !== 'large') return;
      const target = settleLargeHeader({
        offset: event.contentOffset.y,
        contentHeight: event.contentSize.height,
        layoutHeight: event.layoutMeasurement.height,
      });
      if (target !== null) scheduleOnRN(scroll, target);
    },
    [headerType, scroll],
  );
}
