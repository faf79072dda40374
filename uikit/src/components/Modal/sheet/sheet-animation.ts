import { Easing } from 'react-native-reanimated';
import { isIOS } from '@/utils/scaling';

const spring = {
  damping: 500,
  stiffness: 1000,
  mass: 3,
  overshootClamping: true,
  restDisplacementThreshold: 10,
  restSpeedThreshold: 10,
};

const timing = { duration: 250, easing: Easing.out(Easing.exp) };

export const sheetAnimation = isIOS ? spring : timing;
