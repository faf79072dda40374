import { Extrapolation, interpolate } from 'react-native-reanimated';
import { deviceHeight } from '@/utils/appearance/scaling';
import { ScreenHeaderHeight, ScreenLargeHeaderDistance } from '../sizes';

const EJECTION_FADE_START = 11;
const EJECTION_FADE_LENGTH = ScreenHeaderHeight / 3.5;
/** How much larger a title gets when the content is pulled down by half the window. */
const PULL_GROWTH = 0.3;

/** How a header leaves with the content once that has passed the ejection point. */
export function ejectHeader(scrollY: number, ejectionPoint: number) {
  'worklet';
  if (ejectionPoint <= 0) return { translateY: 0, opacity: 1 };
  const start = ejectionPoint - ScreenHeaderHeight;
  const fadeStart = start + EJECTION_FADE_START;
  return {
    translateY: Math.min(0, start - Math.max(0, scrollY)),
    opacity: interpolate(scrollY, [fadeStart, fadeStart + EJECTION_FADE_LENGTH], [1, 0], Extrapolation.CLAMP),
  };
}

/** The expanded title rises as it fades out, and grows while the content is pulled down. */
export function moveLargeTitle(scrollY: number, followsPull: boolean) {
  'worklet';
  const pull = Math.max(0, -scrollY);
  const rise = Math.min(Math.max(0, scrollY), ScreenLargeHeaderDistance);
  return {
    translateY: (followsPull ? pull : 0) - rise,
    scale: 1 + (PULL_GROWTH * pull) / (deviceHeight / 2),
    opacity: interpolate(scrollY, [0, ScreenLargeHeaderDistance / 2], [1, 0], Extrapolation.CLAMP),
  };
}

/** The collapsed title comes up from below, in the second half of the way. */
export function moveSmallTitle(scrollY: number) {
  'worklet';
  const distance = ScreenLargeHeaderDistance;
  return {
    translateY: interpolate(scrollY, [0, distance], [distance, 0], Extrapolation.CLAMP),
    opacity: interpolate(scrollY, [distance / 2, distance], [0, 1], Extrapolation.CLAMP),
    // Collapsed, it is the title that takes the presses.
    zIndex: scrollY > distance ? 5 : 1,
  };
}
