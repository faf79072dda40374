/*
 * Shows a Lottie animation in a browser: the effect opens a player in the view's element, and the
 * parent's `ref` reaches it through `player`. A change of source, loop or autoplay closes that
 * player and opens another.
 */
import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import { openPlayer } from './openPlayer';
import type { AnimationPlayerHandle, AnimationPlayerProps } from './types';

export function AnimationPlayer(props: AnimationPlayerProps) {
  const { source, autoPlay = false, loop = false, onFinish, style, ref } = props;
  const box = useRef<View>(null);
  const player = useRef<AnimationPlayerHandle>(null);
  // Calls the newest `onFinish` without being a dependency, so a new callback doesn't restart the
  // animation.
  const finish = useEffectEvent(() => onFinish?.());

  useEffect(() => {
    // In a browser a view is an element of the page.
    const container = box.current as unknown as Element;
    const opened = openPlayer(container, source, { loop, onFinish: () => finish() });
    player.current = opened;
    if (autoPlay) opened.play();
    return opened.close;
  }, [source, loop, autoPlay]);

  // Looks the player up at each call, since the effect may have replaced it.
  useImperativeHandle(ref, () => ({
    play: (from, to) => player.current?.play(from, to),
    reset: () => player.current?.reset(),
  }));

  return <View ref={box} style={style} />;
}
