import type { UnscrollableStyle } from './types';

/** On a phone only scroll views scroll. */
export const unscrollable: UnscrollableStyle = {};
