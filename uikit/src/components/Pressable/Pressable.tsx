/*
 * Wraps the platform's pressable and compares finger positions to tell a press from a scroll.
 * Pressing in stores the start and sets a timer; when that runs out, start and last position
 * decide whether the underlay shows. A release is measured against the same start to decide
 * whether `onPress` is called. Positions live in refs, so movement causes no redraw.
 */
import { type ComponentPropsWithRef, useEffect, useRef, useState } from 'react';
import { type GestureResponderEvent, Pressable as PlatformPressable } from 'react-native';
import { Steezy } from '../../steezy/steezy';
import type { StyleProp } from '../../steezy/types';

const HOLD_DELAY_MS = 50;
/**
 * Points allowed on each axis; exactly 2 still counts as resting.
 */
const TOUCH_SLOP = 2;

type Position = Pick<GestureResponderEvent['nativeEvent'], 'pageX' | 'pageY'>;

/** Presses that no finger made have no position: those never moved. */
function hasMoved(from: Position | undefined, to: Position | undefined) {
  if (!from || !to) return false;
  // Coordinates missing from an event give NaN, which is not greater than the slop, so such a
  // press has not moved.
  return Math.abs(to.pageX - from.pageX) > TOUCH_SLOP || Math.abs(to.pageY - from.pageY) > TOUCH_SLOP;
}

export interface PressableProps extends Omit<ComponentPropsWithRef<typeof PlatformPressable>, 'style'> {
  style?: StyleProp;
  /** Background while a finger rests on the surface. */
  underlayColor?: string;
  /**
   * Takes effect only together with `underlayColor`.
   */
  backgroundColor?: string;
}

/** A surface that tells a press from the start of a scroll: it lights up only under a resting finger. */
export function Pressable(props: PressableProps) {
  const {
    onPress,
    onPressIn,
    onPressOut,
    style,
    underlayColor,
    backgroundColor = 'transparent',
    accessibilityRole = 'button',
    ...rest
  } = props;
  const [isHeld, setHeld] = useState(false);
  const start = useRef<Position>(undefined);
  const last = useRef<Position>(undefined);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  // A timer left running would set state after the surface is gone.
  useEffect(() => () => clearTimeout(timer.current), []);

  const handlePressIn = (event: GestureResponderEvent) => {
    start.current = event.nativeEvent;
    last.current = event.nativeEvent;
    clearTimeout(timer.current);
    // Decided once, when the delay ends: a finger that moves later leaves the surface lit until it
    // is released.
    timer.current = setTimeout(() => setHeld(!hasMoved(start.current, last.current)), HOLD_DELAY_MS);
    onPressIn?.(event);
  };

  // Leaves `start` as it is, because `handlePress` needs it to judge the release.
  const handlePressOut = (event: GestureResponderEvent) => {
    clearTimeout(timer.current);
    setHeld(false);
    onPressOut?.(event);
  };

  const handlePress = (event: GestureResponderEvent) => {
    const isDrag = hasMoved(start.current, event.nativeEvent);
    // A later press may come without a touch, as from a screen reader, and must not be measured
    // against this one.
    start.current = undefined;
    if (!isDrag) onPress?.(event);
  };

  // The handlers come after `rest`. The background comes after `style` and wins over it, but
  // without an underlay the one in `style` stays.
  return (
    <PlatformPressable
      {...rest}
      accessibilityRole={accessibilityRole}
      onPressIn={handlePressIn}
      onPressMove={(event) => {
        last.current = event.nativeEvent;
      }}
      onPressOut={handlePressOut}
      onPress={handlePress}
      style={[
        Steezy.useStyle(style),
        underlayColor ? { backgroundColor: isHeld ? underlayColor : backgroundColor } : null,
      ]}
    />
  );
}
