import * as v from 'valibot';
import { asNanoAmount } from '@/utils/amounts/amount';
import { toShortName } from '@/utils/texts/text';
import { Address } from '../../address/Address';
import { JettonVerificationType } from '../words';

/*
 * Replies are checked for what the app reads, and nothing else of them is kept. What the app can do without counts
 * as absent when it isn't as expected: strangers fill in much of it, and one odd token must not hide all others.
 */

export const maybe = <const Schema extends v.GenericSchema>(schema: Schema) =>
  v.fallback(v.optional(schema), undefined);

/** A list without its odd rows. */
export const rows = <Row>(row: v.GenericSchema<unknown, Row>) =>
  v.pipe(
    v.array(maybe(row)),
    v.transform((list) => list.filter((member) => member !== undefined)),
  );

/** A record without its odd entries. */
export const entries = <Value>(value: v.GenericSchema<unknown, Value>) =>
  v.pipe(
    v.record(v.string(), maybe(value)),
    v.transform((record) =>
      Object.fromEntries(
        Object.entries(record).filter((entry): entry is [string, Value] => entry[1] !== undefined),
      ),
    ),
  );

/** May be absent or null but, unlike with `maybe`, not odd. */
export const ifPresent = <Value>(value: v.GenericSchema<unknown, Value>) =>
  v.optional(
    v.pipe(
      v.nullable(value),
      v.transform((present) => present ?? undefined),
    ),
  );

export const flag = v.fallback(v.boolean(), false);
export const text = v.fallback(v.string(), '');
export const address = v.pipe(
  v.string(),
  v.check((value) => Address.isValid(value)),
);

/** A count of smallest units, below zero for a loss. */
export const amount = v.pipe(
  v.union([v.pipe(v.number(), v.finite()), v.pipe(v.string(), v.regex(/^-?\d+$/))]),
  v.transform((value) => asNanoAmount(value)),
);

const LAST_DAY_SEC = Date.UTC(9999, 11, 31) / 1000;

/** Seconds since 1970. A contract may name any number, and printing one beyond the calendar throws. */
export const timestamp = v.pipe(v.number(), v.toMinValue(0), v.toMaxValue(LAST_DAY_SEC));

/** The token standard's default. */
export const DEFAULT_DECIMALS = 9;

/** A token may name any number; past a certain one, nobody could compute its amounts. */
export const decimals = v.pipe(
  v.nullish(v.union([v.number(), v.pipe(v.string(), v.digits())]), DEFAULT_DECIMALS),
  v.transform(Number),
  v.integer(),
  v.transform((count) => Math.min(Math.max(count, 0), 255)),
);

const INTERNED_LIMIT = 1000;

/** Equal values become one frozen object. */
function interned<Value extends object>(schema: v.GenericSchema<unknown, Value>) {
  const known = new Map<string, Readonly<Value>>();
  return v.pipe(
    schema,
    v.transform((value) => {
      if (known.size >= INTERNED_LIMIT) known.clear();
      const key = JSON.stringify(value);
      const shared = known.get(key) ?? Object.freeze(value);
      known.set(key, shared);
      return shared;
    }),
  );
}

/** A plain transfer holds five of these, and a long history names the same few accounts all along. */
export const accountReference = interned(
  v.object({
    address,
    name: maybe(v.string()),
    icon: maybe(v.string()),
    is_scam: maybe(v.boolean()),
    is_wallet: maybe(v.boolean()),
  }),
);
export type AccountReference = v.InferOutput<typeof accountReference>;

const MAX_SYMBOL_LENGTH = 32;

/** A token may name any text. A few lines of it beside an amount would read as rows of their own, and hide others. */
export const tokenSymbol = v.pipe(
  text,
  v.transform((value) => toShortName(value, MAX_SYMBOL_LENGTH)),
);

export const jettonPreview = v.object({
  address,
  name: text,
  symbol: tokenSymbol,
  decimals,
  image: maybe(v.string()),
  verification: v.fallback(v.enum(JettonVerificationType), JettonVerificationType.None),
});
export type JettonPreview = v.InferOutput<typeof jettonPreview>;

/** Prices by currency code; the change of a day is a text such as "-1.25%". */
export const tokenRates = v.object({
  prices: entries(v.number()),
  diff_24h: v.fallback(entries(v.string()), {}),
});
export type TokenRates = v.InferOutput<typeof tokenRates>;
