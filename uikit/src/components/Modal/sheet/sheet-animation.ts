import { Easing } from 'react-native-reanimated';
import { isIOS } from '@/utils/appearance/scaling';

const spring = {
  damping: 500,
  stiffness: 1000,
  mass: 3,
  overshootClamping: true,
  // At rest below some ten points a second: what waits for the end needn't wait for the last hundredth.
  energyThreshold: 3e-6,
};

const timing = { duration: 250, easing: Easing.out(Easing.exp) };

export const sheetAnimation = isIOS ? spring : timing;
