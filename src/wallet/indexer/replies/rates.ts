import * as v from 'valibot';
import { tokenRates } from './fields';

/** By the very text that the token was asked for with. */
export const rates = v.object({ rates: v.record(v.string(), tokenRates) });

/** Times in seconds since 1970 with the price then, the newest first. */
export const chart = v.object({ points: v.array(v.tuple([v.number(), v.number()])) });
