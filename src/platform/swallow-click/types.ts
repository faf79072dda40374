/** Call it when a swipe ends, so that the swipe doesn't also press what it began on. A worklet. */
export type SwallowClick = () => void;
