import { useAnimatedStyle } from 'react-native-reanimated';
import { useScreenScroll } from '../scroll/screen-scroll';
import { ejectHeader } from './header-motion';

/** Styles for a header's block and for the row of titles and buttons in it. */
export function useHeaderEjection() {
  const { scrollY, headerEjectionPoint } = useScreenScroll();
  const block = useAnimatedStyle(() => {
    const { translateY } = ejectHeader(scrollY.value, headerEjectionPoint.value);
    return { transform: [{ translateY }] };
  });
  const row = useAnimatedStyle(() => ({
    opacity: ejectHeader(scrollY.value, headerEjectionPoint.value).opacity,
  }));
  return { block, row };
}
