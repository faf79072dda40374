import * as v from 'valibot';
import { addressText, parsed, read } from '../../http/input';
import type { Page } from '../ledger/History';
import { parseArgument } from '../ledger/stack';

const byId = v.object({ id: addressText });

/** The account that a path names, in raw or friendly form. */
export const accountIn = (params: unknown) => read(byId, params).id;

/** What a get-method is called with. */
export const argument = parsed(parseArgument, 'is no number, address or cell');

/** Query values arrive as text. */
export const wholeNumber = v.pipe(
  v.string(),
  v.regex(/^\d{1,15}$/, 'must be a whole number'),
  v.transform(Number),
);

const pageQuery = v.object({
  limit: v.optional(v.pipe(wholeNumber, v.minValue(1), v.maxValue(1000)), '50'),
  before_lt: v.optional(wholeNumber),
});

export function readPage(query: unknown): Page {
  const { limit, before_lt: beforeLt } = read(pageQuery, query);
  return { limit, beforeLt };
}

export const list = v.pipe(
  v.string(),
  v.transform((text) => text.split(',').filter(Boolean)),
);
