import { createContext, type ReactNode, useContext, useEffect, useMemo } from 'react';
import {
  cancelAnimation,
  Easing,
  type SharedValue,
  useSharedValue,
  withDelay,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';

interface SkeletonAnimation {
  /** Progress of the shimmer's sweep across the window, 0 to 1. */
  gradientAnimation: SharedValue<number>;
  /** Progress of the pulse, 0 to 1. */
  opacityAnimation: SharedValue<number>;
  /** Keeps both loops running until the returned function is called. */
  retain(): () => void;
}

export const SkeletonContext = createContext<SkeletonAnimation | null>(null);

const sweep = () => withDelay(400, withTiming(1, { duration: 1200, easing: Easing.linear }));
const pulseTo = (value: number) => withDelay(300, withTiming(value, { duration: 300 }));

/** Moves all placeholders in step. The loops rest while there is none, since they would cost every frame. */
export function SkeletonProvider({ children }: { children: ReactNode }) {
  const gradientAnimation = useSharedValue(0);
  const opacityAnimation = useSharedValue(0);

  const animation = useMemo(() => {
    let users = 0;
    const retain = () => {
      if (users++ === 0) {
        gradientAnimation.set(withRepeat(sweep(), -1));
        opacityAnimation.set(withRepeat(withSequence(pulseTo(1), pulseTo(0)), -1));
      }
      return () => {
        if (--users > 0) return;
        for (const progress of [gradientAnimation, opacityAnimation]) {
          cancelAnimation(progress);
          progress.set(0);
        }
      };
    };
    return { gradientAnimation, opacityAnimation, retain };
  }, [gradientAnimation, opacityAnimation]);

  return <SkeletonContext value={animation}>{children}</SkeletonContext>;
}

export function useSkeletonAnimation() {
  const animation = useContext(SkeletonContext);
  useEffect(() => animation?.retain(), [animation]);
  if (!animation) throw new Error(' No SkeletonProvider');
  return animation;
}
