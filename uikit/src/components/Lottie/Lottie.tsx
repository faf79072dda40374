import { memo, useEffect, useRef, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { AnimationPlayer } from '@/platform/views/animation';
import type { AnimationDocument, AnimationPlayerHandle } from '@/platform/views/animation/types';
import { LottieList } from './animations';
import { useAccent } from './useAccent';

export interface LottieProps {
  name: keyof typeof LottieList;
  /** Side of the square in points; a `style` may change it. */
  size?: number;
  autoPlay?: boolean;
  loop?: boolean;
  /** Draws the animation as large as its document says. */
  autoSize?: boolean;
  /** Milliseconds from the first display until it plays. */
  startDelay?: number;
  style?: StyleProp<ViewStyle>;
}

export const Lottie = memo(function Lottie(props: LottieProps) {
  const { name, size, autoPlay, loop, autoSize, startDelay = 400, style } = props;
  const player = useRef<AnimationPlayerHandle>(null);
  const [firstDelay] = useState(startDelay);
  const source = useAccent<AnimationDocument | undefined>(LottieList[name]);

  // A new theme brings a new document, which shows nothing until it plays.
  useEffect(() => {
    if (!source) return;
    const timer = setTimeout(() => player.current?.play(), firstDelay);
    return () => clearTimeout(timer);
  }, [firstDelay, source]);

  const square = { width: size, height: size };
  // A wrong name is to be seen at once.
  if (!source) return <View style={[square, { backgroundColor: 'red' }]} />;

  return (
    <View style={[square, style]} aria-hidden>
      <AnimationPlayer
        ref={player}
        source={source}
        autoPlay={autoPlay}
        loop={loop}
        style={autoSize ? { width: source.w, height: source.h } : { width: '100%', height: '100%' }}
      />
    </View>
  );
});
