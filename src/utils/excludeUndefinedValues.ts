/** Null is a value. */
export function excludeUndefinedValues<Values extends object>(record: Values) {
  return Object.fromEntries(
    Object.entries(record).filter(([, value]) => value !== undefined),
  ) as Partial<Values>;
}
