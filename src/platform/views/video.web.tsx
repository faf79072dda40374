/*
 * Hands the looping, muted video to the browser's own element; an `objectFit` in the caller's
 * style replaces the cover.
 */
import { StyleSheet } from 'react-native';
import type { LoopingVideoProps } from './video';

export function LoopingVideo({ uri, style }: LoopingVideoProps) {
  return (
    <video
      src={uri}
      autoPlay
      loop
      muted
      playsInline
      style={{ objectFit: 'cover', ...(StyleSheet.flatten(style) as object) }}
    />
  );
}
