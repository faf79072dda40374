/*
 * Always null, so callers take their path without a ripple.
 */
import type { RippleTouchable } from './ripple';

export const Ripple: RippleTouchable = null;
