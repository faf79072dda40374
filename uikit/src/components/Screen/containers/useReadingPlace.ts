import { useState } from 'react';
import { useAnimatedReaction } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import type { ScrollContainer } from '../../../ports/tab-bar';
import { useScreenScroll } from '../scroll/screen-scroll';
import { scrollTo } from '../scroll/scrollTo';
import { ScreenHeaderHeight } from '../sizes';

/**
 * Rows that come in above what is being read leave it where it is. At the top they show themselves instead; and on
 * the way there the list must not hold its place, or it would stop halfway.
 */
export function useReadingPlace() {
  const { scrollY, scrollRef } = useScreenScroll();
  const [isKept, setKept] = useState(false);

  useAnimatedReaction(
    () => scrollY.value > ScreenHeaderHeight,
    (isAway, wasAway) => {
      if (isAway !== (wasAway ?? false)) scheduleOnRN(setKept, isAway);
    },
  );

  const [wayToTop] = useState<{ current: ScrollContainer }>(() => ({
    current: {
      scrollToOffset({ offset }) {
        setKept(false);
        if (scrollRef.current) scrollTo(scrollRef.current, offset);
      },
    },
  }));

  return { wayToTop, maintainVisibleContentPosition: isKept ? undefined : released };
}

const released = { disabled: true };
