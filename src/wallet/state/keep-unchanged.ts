/*
 * Every reply is made of new objects. Keeping the old ones where nothing changed lets selectors and memoised rows
 * skip their work, and saves a write.
 */

/** Compares as JSON, so that a record read back from storage equals the reply that it came from. */
export const keepIfEqual = <Value>(previous: Value | undefined, next: Value): Value =>
  previous !== undefined && JSON.stringify(previous) === JSON.stringify(next) ? previous : next;

/** The previous list if it holds the very same items. */
export const keepIfSameItems = <Item>(previous: Item[], next: Item[]): Item[] =>
  previous.length === next.length && next.every((item, index) => item === previous[index]) ? previous : next;

export function keepUnchangedItems<Item>(previous: Item[], next: Item[], getKey: (item: Item) => string) {
  const known = new Map(previous.map((item) => [getKey(item), item]));
  const items = next.map((item) => keepIfEqual(known.get(getKey(item)), item));
  return keepIfSameItems(previous, items);
}

export function keepUnchangedEntries<Value>(
  previous: Record<string, Value>,
  next: Record<string, Value>,
): Record<string, Value> {
  const entries = Object.entries(next).map(
    ([key, value]) => [key, keepIfEqual(previous[key], value)] as const,
  );
  const isSame =
    entries.length === Object.keys(previous).length &&
    entries.every(([key, value]) => value === previous[key]);
  return isSame ? previous : Object.fromEntries(entries);
}
