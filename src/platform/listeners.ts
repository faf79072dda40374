/**
 * Passes a value on to the current subscribers, in the order in which they subscribed.
 */
export interface Listeners<T> {
  /** Returns what ends the subscription. */
  subscribe(listener: (value: T) => void): () => void;
  notify(value: T): void;
}

export function createListeners<T>(): Listeners<T> {
  // Each subscription has an object of its own, so a function subscribed twice is called twice and
  // each subscription ends separately.
  const entries = new Set<{ listener: (value: T) => void }>();
  return {
    subscribe(listener) {
      const entry = { listener };
      entries.add(entry);
      return () => {
        entries.delete(entry);
      };
    },
    notify(value) {
      for (const { listener } of [...entries]) {
        listener(value);
      }
    },
  };
}
