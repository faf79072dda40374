import { useVideoPlayer, VideoView } from 'expo-video';
import type { StyleProp, ViewStyle } from 'react-native';

/** Without sound and controls. Until it plays, what lies behind it can be seen. */
export interface LoopingVideoProps {
  uri: string;
  style?: StyleProp<ViewStyle>;
}

export function LoopingVideo({ uri, style }: LoopingVideoProps) {
  const player = useVideoPlayer(uri, (created) => {
    created.loop = true;
    created.muted = true;
    // The user's music goes on.
    created.audioMixingMode = 'mixWithOthers';
    created.play();
  });
  return <VideoView player={player} style={style} contentFit="cover" nativeControls={false} />;
}
