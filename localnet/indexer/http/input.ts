import * as v from 'valibot';
import { addressText, read } from '../../server/input';

const byId = v.object({ id: addressText });

/** The account that a path names, in raw or friendly form. */
export const accountIn = (params: unknown) => read(byId, params).id;

export const manyIds = v.object({ account_ids: v.pipe(v.array(addressText), v.maxLength(1000)) });

/** Query values arrive as text. */
export const wholeNumber = v.pipe(
  v.string(),
  v.regex(/^\d{1,15}$/, 'must be a whole number'),
  v.transform(Number),
);

export const flag = v.pipe(
  v.picklist(['true', 'false']),
  v.transform((text) => text === 'true'),
);

export const list = v.pipe(
  v.string(),
  v.transform((text) => text.split(',').filter(Boolean)),
);
