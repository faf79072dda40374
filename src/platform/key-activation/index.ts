import type { OnKeyActivation } from './types';

/** A phone's keyboard access performs the view's "activate" accessibility action. */
export const onKeyActivation: OnKeyActivation = () => ({});
