import { useEffect } from 'react';
import { type SharedValue, useSharedValue, withTiming } from 'react-native-reanimated';

/** An animation value that moves to every new target within the given time, from `initial` on. */
export function useTimedValue(target: number, duration: number, initial = target): SharedValue<number> {
  const value = useSharedValue(initial);
  useEffect(() => {
    value.set(withTiming(target, { duration }));
  }, [value, target, duration]);
  return value;
}
