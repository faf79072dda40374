import type { SwallowClick } from './types';

/** A phone's gesture cancels the press by itself. */
export const swallowClick: SwallowClick = () => {
  'worklet';
};
