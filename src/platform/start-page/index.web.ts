/*
 * Takes the start page from the address's `page` parameter; undefined without one.
 */
import type { StartPage } from './types';

export const startPage: StartPage = new URLSearchParams(window.location.search).get('page') ?? undefined;
