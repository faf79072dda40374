import type { StartPage } from './types';

/** A phone starts the app as its user knows it. */
export const startPage: StartPage = undefined;
