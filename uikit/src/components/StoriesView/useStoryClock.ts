import { useCallback, useEffect } from 'react';
import {
  cancelAnimation,
  Easing,
  ReduceMotion,
  useAnimatedReaction,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

const STORY_DURATION = 10_000;

/** Plays each story that `index` names for its time, then calls `onFinish`. */
export function useStoryClock(index: number, onFinish: () => void) {
  /** The played part of the story, from 0 to 1. */
  const timeline = useSharedValue(0);

  const stop = useCallback(() => {
    'worklet';
    cancelAnimation(timeline);
  }, [timeline]);

  const play = useCallback(
    (from?: number) => {
      'worklet';
      const played = from ?? timeline.value;
      timeline.value = played;
      timeline.value = withTiming(1, {
        duration: STORY_DURATION * (1 - played),
        easing: Easing.linear,
        // This is a clock, not a movement.
        reduceMotion: ReduceMotion.Never,
      });
    },
    [timeline],
  );

  // biome-ignore lint/correctness/useExhaustiveDependencies: every story starts from its beginning
  useEffect(() => play(0), [index, play]);

  useAnimatedReaction(
    () => timeline.value === 1,
    (isOver, wasOver) => {
      if (isOver && !wasOver) scheduleOnRN(onFinish);
    },
  );

  return { timeline, stop, play };
}
