/** Call it when a swipe ends, so that the swipe doesn't also press what it began on. A worklet. */
export type SwallowClick = () => void;

/** A phone's gesture cancels the press by itself. */
export const swallowClick: SwallowClick = () => {
  'worklet';
};
