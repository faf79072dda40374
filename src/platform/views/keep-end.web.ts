import type { KeepEnd } from './keep-end';

/** A browser cuts at the end of the line, wherever that is. */
export const keepEnd: KeepEnd = { numberOfLines: 1, style: { writingDirection: 'rtl' } };
