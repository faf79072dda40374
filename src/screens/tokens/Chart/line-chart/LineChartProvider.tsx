import { createContext, type ReactNode, useContext, useMemo, useState } from 'react';
import { type SharedValue, useAnimatedReaction, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import type { Point } from './geometry';

interface LineChartState {
  /** Ordered by x. */
  points: readonly Point[];
  /** Null until the press is long enough, and after it. */
  touchedIndex: SharedValue<number | null>;
  /** A finger is down, tracked or not yet. */
  isPressed: SharedValue<boolean>;
}

const LineChartContext = createContext<LineChartState | null>(null);
const TouchedPointContext = createContext<Point | undefined>(undefined);

/** Connects a `LineChart` with the texts around it. Scrubbing renders only the users of `useTouchedPoint`. */
export function LineChartProvider({ points, children }: { points: readonly Point[]; children: ReactNode }) {
  const touchedIndex = useSharedValue<number | null>(null);
  const isPressed = useSharedValue(false);
  const state = useMemo(() => ({ points, touchedIndex, isPressed }), [points, touchedIndex, isPressed]);

  const [index, setIndex] = useState<number | null>(null);
  useAnimatedReaction(
    () => touchedIndex.get(),
    (current, previous) => {
      if (current !== previous) scheduleOnRN(setIndex, current);
    },
  );

  return (
    <LineChartContext value={state}>
      <TouchedPointContext value={index === null ? undefined : points[index]}>{children}</TouchedPointContext>
    </LineChartContext>
  );
}

export function useLineChart() {
  const state = useContext(LineChartContext);
  if (!state) throw new Error('No LineChartProvider');
  return state;
}

export const useTouchedPoint = () => useContext(TouchedPointContext);
