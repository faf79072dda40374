import { useCallback, useRef } from 'react';
import {
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

export enum PopupAnimationState {
  OPENING = 'OPENING',
  OPENED = 'OPENED',
  CLOSING = 'CLOSING',
  CLOSED = 'CLOSED',
}

export type PopupAnchor = 'top-left' | 'top-right' | 'top-center';

/** How long a closing pop-up shrinks, in milliseconds. */
export const SCALE_DURATION = 200;

const reduceMotion = ReduceMotion.Never;
const spring = { damping: 39, mass: 1.09, stiffness: 500, reduceMotion };
const fade = { duration: 150, reduceMotion };
const shrink = { duration: SCALE_DURATION, reduceMotion };

/** The moves before and after a scale that make it pivot on a top corner. */
export function popupAnimationAnchor(anchor: PopupAnchor, width: number, height: number) {
  'worklet';
  const translateX = anchor === 'top-right' ? width / 2 : -width / 2;
  return {
    startTransform: { translateX, translateY: -height / 2 },
    endTransform: { translateX: -translateX, translateY: height / 2 },
  };
}

/** Grows a panel out of its corner and shrinks it back. An interrupted move doesn't call its callback. */
export function usePopupAnimation({
  anchor,
  width,
  height,
}: {
  anchor: PopupAnchor;
  width: number;
  height: number;
}) {
  const scale = useSharedValue(0);
  const opacity = useSharedValue(0);
  const state = useRef(PopupAnimationState.CLOSED);

  /** Starts a phase, and returns the animation's callback that ends it. */
  const enter = useCallback(
    (phase: PopupAnimationState, result: PopupAnimationState, onDone?: () => void) => {
      state.current = phase;
      const finish = () => {
        if (state.current !== phase) return;
        state.current = result;
        onDone?.();
      };
      return (isFinished?: boolean) => {
        'worklet';
        if (isFinished) scheduleOnRN(finish);
      };
    },
    [],
  );

  const open = useCallback(
    (onOpened?: () => void) => {
      if (state.current === PopupAnimationState.OPENED) return;
      scale.set(
        withSpring(1, spring, enter(PopupAnimationState.OPENING, PopupAnimationState.OPENED, onOpened)),
      );
      opacity.set(withTiming(1, fade));
    },
    [scale, opacity, enter],
  );

  const close = useCallback(
    (onClosed?: () => void) => {
      if (state.current === PopupAnimationState.CLOSED) return;
      // Without a callback it stays closing, so that a later close still gets its callback called.
      const result = onClosed ? PopupAnimationState.CLOSED : PopupAnimationState.CLOSING;
      scale.set(withTiming(0, shrink, enter(PopupAnimationState.CLOSING, result, onClosed)));
      opacity.set(withTiming(0, fade));
    },
    [scale, opacity, enter],
  );

  const style = useAnimatedStyle(() => {
    const shownHeight = opacity.value * height;
    const { startTransform: start, endTransform: end } = popupAnimationAnchor(anchor, width, shownHeight);
    return {
      height: shownHeight,
      opacity: opacity.value,
      transform: [
        { translateX: start.translateX },
        { translateY: start.translateY },
        { scale: scale.value },
        { translateX: end.translateX },
        { translateY: end.translateY },
      ],
    };
  });

  return { open, close, style, state: state.current };
}
