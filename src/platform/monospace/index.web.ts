import type { Monospace } from './types';

/** Also where the browser plays an iPhone: it may lack that one's face. */
export const monospace: Monospace = { fontFamily: 'monospace' };
