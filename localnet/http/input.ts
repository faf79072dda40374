import { Address, Cell, toNano } from '@ton/core';
import * as v from 'valibot';
import { networkNames } from '../network';
import { RequestError } from './RequestError';

/** Text that a parser turns into a value; the parser throws for any other. */
export function parsed<T>(parse: (text: string) => T, message: string) {
  return v.pipe(
    v.string(),
    v.rawTransform<string, T>(({ dataset, addIssue, NEVER }) => {
      try {
        return parse(dataset.value);
      } catch {
        addIssue({ message });
        return NEVER;
      }
    }),
  );
}

export const addressText = parsed((text) => Address.parse(text), 'is no TON address');
export const bocText = parsed(Cell.fromBase64, 'is no bag of cells in base64');
export const networkText = v.picklist(networkNames);

/** No timer waits for longer. */
export const milliseconds = v.pipe(v.number(), v.minValue(0), v.maxValue(2 ** 31 - 1));

/** Whole TON as people write it ("1.5"), exact to the nano. */
export const tonText = v.pipe(
  v.string(),
  v.regex(/^\d{1,12}(\.\d{1,9})?$/, 'must be whole TON as text, such as "1.5"'),
  v.transform((text) => toNano(text)),
  v.check((nano) => nano > 0n, 'must be more than nothing'),
);

/** What a request says, checked; anything else ends the request with status 400. */
export function read<Schema extends v.GenericSchema>(schema: Schema, input: unknown): v.InferOutput<Schema> {
  const result = v.safeParse(schema, input);
  if (result.success) return result.output;
  const [issue] = result.issues;
  throw new RequestError(400, [v.getDotPath(issue), issue.message].filter(Boolean).join(': '));
}
