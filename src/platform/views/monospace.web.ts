import type { Monospace } from './monospace';

/** Also where the browser plays an iPhone: it may lack that one's face. */
export const monospace: Monospace = { fontFamily: 'monospace' };
