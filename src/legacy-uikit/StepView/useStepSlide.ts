/*
 * Moves the row through shared values on the UI thread. A drag writes `position`, a release
 * springs it to the chosen step and then tells React, and an effect does the same for changes of
 * step or width that come from outside. `target` ties the two together by recording where the row
 * is already heading.
 */
import { useCallback, useEffect } from 'react';
import { Gesture } from 'react-native-gesture-handler';
import { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { swallowClick } from '@/platform/views/swallow-click';
import { followDrag, releaseSwipe, type SwipeLimits } from './swipe';

const spring = { damping: 15, stiffness: 100 };

interface StepSlide extends SwipeLimits {
  index: number;
  width: number;
  isSwipeEnabled: boolean;
  onSwipe: (index: number) => void;
}

/** Keeps the row of steps at the current one, and lets a finger drag it. */
export function useStepSlide({ index, width, isSwipeEnabled, onSwipe, ...limits }: StepSlide) {
  const position = useSharedValue(-index * width);
  const dragStart = useSharedValue(0);
  const target = useSharedValue(-index * width);

  const slideTo = useCallback(
    (step: number, velocity = 0) => {
      'worklet';
      // With a width of 390, a swipe to step 2 sets -780. When React then renders index 2, the
      // effect finds the same value and leaves the running spring alone.
      target.set(-step * width);
      position.set(withSpring(-step * width, { ...spring, velocity, mass: velocity ? 0.07 : 0.25 }));
    },
    [position, target, width],
  );

  useEffect(() => {
    // A swipe has already started the spring, with its own velocity.
    if (target.get() !== -index * width) slideTo(index);
  }, [index, slideTo, target, width]);

  const swipe = Gesture.Pan()
    .enabled(isSwipeEnabled)
    .activeOffsetX([-50, 50])
    .failOffsetY([-90, 90])
    .onStart(() => {
      // Starts from wherever the row is, so catching it in mid-slide doesn't make it jump.
      dragStart.set(position.get());
    })
    .onUpdate(({ translationX }) => {
      position.set(dragStart.get() + followDrag(translationX, limits));
    })
    .onEnd(({ translationX, velocityX }, isReleased) => {
      swallowClick();
      // A cancelled gesture returns to the current step, whatever its distance or speed.
      if (!isReleased) return slideTo(index);
      const { direction, velocity } = releaseSwipe(translationX, velocityX, limits);
      slideTo(index + direction, velocity);
      scheduleOnRN(onSwipe, index + direction);
    });

  const rowStyle = useAnimatedStyle(() => ({
    transform: [{ translateX: withSpring(position.get(), { ...spring, mass: 0.1 }) }],
  }));

  return { swipe, rowStyle };
}
