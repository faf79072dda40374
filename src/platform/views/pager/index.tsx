/*
 * Wraps the system's pager: `ref` asks it for a page, and its scroll events reach `onPageScroll`
 * as a single number, through a worklet. Around it lies a pan gesture that is enabled only to keep
 * swipes to later pages from the pager.
 */
import { Children, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import PagerView, { type PagerViewOnPageScrollEvent } from 'react-native-pager-view';
import Animated, { useEvent } from 'react-native-reanimated';
import type { PagerProps } from './types';

const AnimatedPager = Animated.createAnimatedComponent(PagerView);

export function Pager(props: PagerProps) {
  const { children, initialPage = 0, overdrag = false, disableRightScroll = false, style, ref } = props;
  const { onPageScroll, onPageSelected } = props;
  const pager = useRef<PagerView>(null);
  useImperativeHandle(ref, () => ({ setPage: (index) => pager.current?.setPage(index) }));

  const handleScroll = useEvent<PagerViewOnPageScrollEvent>(
    (event) => {
      'worklet';
      // `position` is the whole page and `offset` the part beyond it: 1 and 0.5 give 1.5.
      onPageScroll?.(event.position + event.offset);
    },
    ['onPageScroll'],
    true,
  );

  // The system's pager knows no direction: what it must not see is taken away before it moves.
  const takeSwipesToLaterPages = Gesture.Pan()
    .enabled(disableRightScroll)
    .activeOffsetX(-6)
    .failOffsetY([-6, 6]);

  // The detector needs a native view to hold on to, so `collapsable` keeps this one from being
  // flattened away. The pan starts after 6 points to the left and fails after 6 up or down, which
  // leaves vertical scrolling alone.
  return (
    <GestureDetector gesture={takeSwipesToLaterPages}>
      <View collapsable={false} style={style}>
        <AnimatedPager
          ref={pager}
          initialPage={initialPage}
          overdrag={overdrag}
          onPageScroll={handleScroll}
          onPageSelected={onPageSelected}
          style={fill}
        >
          {Children.toArray(children)}
        </AnimatedPager>
      </View>
    </GestureDetector>
  );
}

const fill = { flex: 1 };
