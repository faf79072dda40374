/*
 * Plays a video in an endless, silent loop that fills its box, cropped where the proportions
 * differ.
 */
import { useVideoPlayer, VideoView } from 'expo-video';
import type { LoopingVideoProps } from './types';

export function LoopingVideo({ uri, style }: LoopingVideoProps) {
  // Sets the new player up before it starts, so no sound is heard.
  const player = useVideoPlayer(uri, (created) => {
    created.loop = true;
    created.muted = true;
    // The user's music goes on.
    created.audioMixingMode = 'mixWithOthers';
    created.play();
  });
  return <VideoView player={player} style={style} contentFit="cover" nativeControls={false} />;
}
