/*
 * Shows a Lottie animation through the native view and gives the parent `play` and `reset` through
 * `ref`. A cancelled run doesn't count as finished, but a failure does.
 */
import LottieView from 'lottie-react-native';
import { useImperativeHandle, useRef } from 'react';
import type { AnimationPlayerProps } from './types';

export function AnimationPlayer(props: AnimationPlayerProps) {
  const { source, autoPlay = false, loop = false, onFinish, style, ref } = props;
  const view = useRef<LottieView>(null);

  // While no view is mounted, these calls do nothing.
  useImperativeHandle(ref, () => ({
    play: (from, to) => view.current?.play(from, to),
    reset: () => view.current?.reset(),
  }));

  return (
    <LottieView
      ref={view}
      source={source}
      autoPlay={autoPlay}
      loop={loop}
      onAnimationFinish={(isCancelled) => !isCancelled && onFinish?.()}
      onAnimationFailure={onFinish}
      style={style}
    />
  );
}
