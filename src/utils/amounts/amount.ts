import BigNumber from 'bignumber.js';

// An exponent would be read as another number by the chain, by services and by people.
// The range keeps "1e10000000" from being spelt out: beyond it a number is infinite, and so no amount.
BigNumber.config({ EXPONENTIAL_AT: 1e9, RANGE: 1000 });

export { BigNumber };

/*
 * An amount is a text of one of four kinds, and none may stand in for another. A number never holds an amount,
 * since it loses digits; it holds prices and percentages.
 */

declare const kind: unique symbol;
type AmountText<Kind extends string> = string & { readonly [kind]: Kind };

/** Whole units with "." as decimal sign ("1.5"): what the app stores and computes with. */
export type PlainAmount = AmountText<'plain'>;
/** A whole number of smallest units ("1500000000"): what the chain and the services speak. */
export type NanoAmount = AmountText<'nano'>;
/** What stands in an amount field, written the way this device writes numbers. */
export type TypedAmount = AmountText<'typed'>;
/** For people to read, with groups, signs and currencies. */
export type PrintedAmount = AmountText<'printed'>;
/** What a user, or the app for them, may leave in an amount field: any text but a plain or a nano amount. */
export type FieldText = string & { readonly [kind]?: 'typed' | 'printed' };

type Missing = '' | null | undefined;
/** What may be given for an amount in whole units. A number is a price or a percentage. */
export type PlainValue = PlainAmount | BigNumber | number | Missing;
export type NanoValue = NanoAmount | BigNumber | bigint | Missing;

export class AmountError extends Error {
  override name = 'AmountError';
}

function compute(value: string | number | bigint | BigNumber | null | undefined) {
  const number = BigNumber.isBigNumber(value) ? value : new BigNumber(value || 0);
  if (!number.isFinite()) {
    throw new AmountError(`Not an amount: ${value}`);
  }
  return number;
}

/** The value to compute with. Nothing, and so an empty amount field, counts as zero. */
export const toBN = (value: PlainValue | NanoValue) => compute(value);

/** Takes a text from outside, or a computed value, for an amount in whole units. */
export const asPlainAmount = (value: string | BigNumber) => compute(value).toFixed() as PlainAmount;

/** Takes a count of smallest units from a service, the chain or a computation; fractions of a unit are dropped. */
export const asNanoAmount = (value: string | number | bigint | BigNumber) =>
  compute(value).integerValue(BigNumber.ROUND_DOWN).toFixed() as NanoAmount;

/** The most that a message's amount field (Coins) can hold. */
const MAX_COINS = 2n ** 120n - 1n;

/** The strict reader for links and connected apps: decimal digits or a safe integer that fit a message, else null. */
export function parseNanoAmount(value: unknown): NanoAmount | null {
  const text = Number.isSafeInteger(value) ? String(value) : value;
  return typeof text === 'string' && /^\d{1,40}$/.test(text) && BigInt(text) <= MAX_COINS
    ? asNanoAmount(text)
    : null;
}
