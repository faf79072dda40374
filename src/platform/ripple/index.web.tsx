/*
 * Has no ripple to offer in a browser, hence the null.
 */
import type { RippleTouchable } from './types';

export const Ripple: RippleTouchable = null;
