/*
 * Lays the pages side by side in a row and shifts it by `position`, a shared value counted in
 * pages. Swipes write to it directly; on release `choosePage` picks the page, and `select` springs
 * there, as it does for `setPage`. `selected` holds the page last chosen, from which the next
 * swipe is measured. Each change of `position` also drives `onPageScroll` and the visibility of
 * the slots.
 */
import { Children, type ReactNode, useImperativeHandle, useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
} from 'react-native-reanimated';
import { swallowClick } from '../swallow-click';
import { choosePage } from './choosePage';
import type { PagerProps } from './types';

// A scrolling area within a page would take a swipe over it for itself.
const rule = document.createElement('style');
// `touch-action` isn't inherited, so the rule has to match every element within a pager.
rule.textContent = '[data-pager] * { touch-action: pan-y }';
document.head.append(rule);
const mark: object = { dataSet: { pager: '' } };

const settling = { duration: 300, dampingRatio: 1 };

/** A row of pages that follows fingers, mice and trackpads alike. */
export function Pager(props: PagerProps) {
  const { children, initialPage = 0, overdrag = false, disableRightScroll = false, style, ref } = props;
  const { onPageScroll, onPageSelected } = props;
  const pages = Children.toArray(children);
  const [width, setWidth] = useState(0);
  const position = useSharedValue(initialPage);
  const selected = useSharedValue(initialPage);

  // Springs even if the page stays the same, since a short drag has to return; `onPageSelected`
  // hears only of a change. `selected` changes at once, not when the spring comes to rest.
  const select = (index: number) => {
    position.value = withSpring(index, settling);
    if (index !== selected.value) {
      selected.value = index;
      onPageSelected?.({ nativeEvent: { position: index } });
    }
  };
  useImperativeHandle(ref, () => ({
    setPage: (index) => select(Math.min(Math.max(index, 0), pages.length - 1)),
  }));

  useAnimatedReaction(
    () => position.value,
    (current) => onPageScroll?.(current),
  );

  // With `disableRightScroll` the selected page counts as the last, for the drag as well as for
  // the release.
  const findLast = () => (disableRightScroll ? selected.value : pages.length - 1);
  const swipe = Gesture.Pan()
    .activeOffsetX([-10, 10])
    .failOffsetY([-10, 10])
    .enableTrackpadTwoFingerGesture(true)
    .onUpdate((event) => {
      // At a width of 400, dragging 100 to the left from page 1 gives 1.25. With `overdrag`, a
      // target of -0.4 is held at 0 and shown at -0.1.
      const target = selected.value - event.translationX / width;
      const held = Math.min(Math.max(target, 0), findLast());
      // Beyond the edges the row gives way only a little.
      position.value = overdrag ? held + (target - held) / 4 : held;
    })
    .onEnd((event) => {
      swallowClick();
      // Moving left leads to later pages, hence the minus: -800 pixels a second at a width of 400
      // are 2 pages a second.
      const velocity = -event.velocityX / width;
      const count = findLast() + 1;
      select(choosePage({ from: selected.value, position: position.value, velocity, count }));
    });

  // `width` is React state, not a shared value, so the style must be built anew when it changes.
  const row = useAnimatedStyle(() => ({ transform: [{ translateX: -position.value * width }] }), [width]);

  return (
    <GestureDetector gesture={swipe} touchAction="pan-y" userSelect="auto">
      <View
        {...mark}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        style={[styles.window, style]}
      >
        <Animated.View style={[StyleSheet.absoluteFill, row]}>
          {pages.map((page, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a page is known by its position
            <Slot key={index} index={index} position={position}>
              {page}
            </Slot>
          ))}
        </Animated.View>
      </View>
    </GestureDetector>
  );
}

interface SlotProps {
  index: number;
  position: SharedValue<number>;
  children: ReactNode;
}

/** Hidden from the keyboard and from screen readers while its page is out of sight. */
function Slot({ index, position, children }: SlotProps) {
  // At 1.5 pages 1 and 2 both show; at exactly 1 only page 1 does. `inherit` lets a hidden
  // ancestor hide the page too, which `visible` would not.
  const visibility = useAnimatedStyle(
    () => ({ visibility: Math.abs(position.value - index) < 1 ? 'inherit' : 'hidden' }) as ViewStyle,
  );
  // The opposite offsets keep a slot as wide as the window: page 2 has 200% on the left and -200%
  // on the right.
  return (
    <Animated.View
      style={[StyleSheet.absoluteFill, { left: `${index * 100}%`, right: `${-index * 100}%` }, visibility]}
    >
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({ window: { overflow: 'hidden' } });
