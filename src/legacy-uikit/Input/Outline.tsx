import { Steezy, useTimedValue } from '@verdane/uikit';
import { useState } from 'react';
import { useAnimatedStyle } from 'react-native-reanimated';
import { ns } from '@/utils/appearance/scaling';
import { AnimatedView } from '../primitives';
import { RADIUS } from '../theme/themes';

const FADE_MS = 150;
const WIDTH = ns(1.5);

interface OutlineProps {
  isOn: boolean;
  color: string;
  fill?: string;
}

/** Frames a field while it is on. Most fields of a long form never need theirs, so it is drawn from the first time on. */
export function Outline(props: OutlineProps) {
  const [wasOn, setWasOn] = useState(props.isOn);
  if (props.isOn && !wasOn) setWasOn(true);
  return wasOn && <FadingOutline {...props} />;
}

function FadingOutline({ isOn, color, fill = 'transparent' }: OutlineProps) {
  const progress = useTimedValue(isOn ? 1 : 0, FADE_MS, 0);
  const fade = useAnimatedStyle(() => ({
    opacity: progress.value,
    borderWidth: progress.value * WIDTH,
    borderColor: color,
    backgroundColor: fill,
  }));
  return <AnimatedView style={[styles.outline, fade]} />;
}

const styles = Steezy.create({
  outline: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    borderRadius: ns(RADIUS.normal),
    pointerEvents: 'none',
  },
});
