import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** A vector animation in the Lottie JSON format. */
export interface AnimationDocument {
  v: string;
  /** Frames a second. */
  fr: number;
  /** First and last frame. */
  ip: number;
  op: number;
  w: number;
  h: number;
  assets: object[];
  layers: object[];
}

export interface AnimationPlayerHandle {
  /** Starts, over the given frames or over all of them; does nothing more to an animation that runs. */
  play(from?: number, to?: number): void;
  /** Stops on the first frame. */
  reset(): void;
}

export interface AnimationPlayerProps {
  source: AnimationDocument;
  autoPlay?: boolean;
  loop?: boolean;
  /** The animation has come to its end, or can't be shown at all: whoever waits for it goes on. */
  onFinish?: () => void;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<AnimationPlayerHandle>;
}
