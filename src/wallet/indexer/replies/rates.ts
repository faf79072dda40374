import * as v from 'valibot';
import { entries, rows, timestamp, tokenRates } from './fields';

/** By the very text that the token was asked for with. */
export const rates = v.object({ rates: entries(tokenRates) });

/** Times in seconds since 1970 with the price then, the newest first. */
export const chart = v.object({ points: rows(v.tuple([timestamp, v.number()])) });
