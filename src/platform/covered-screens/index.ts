import type { KeepCoveredScreens } from './types';

/** A phone keeps them by itself. */
export const keepCoveredScreens: KeepCoveredScreens = () => {};
