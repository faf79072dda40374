/*
 * Reads the start page from the address: `?page=settings` gives 'settings', no parameter gives
 * undefined.
 */
import type { StartPage } from './start-page';

export const startPage: StartPage = new URLSearchParams(window.location.search).get('page') ?? undefined;
