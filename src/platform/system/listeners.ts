export interface Listeners<T> {
  /** Returns what ends the subscription. */
  subscribe(listener: (value: T) => void): () => void;
  notify(value: T): void;
}

export function createListeners<T>(): Listeners<T> {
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
      for (const entry of [...entries]) {
        // An earlier one may have ended its subscription.
        if (entries.has(entry)) {
          entry.listener(value);
        }
      }
    },
  };
}
