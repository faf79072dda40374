/** Computes once for each argument, and forgets the result together with the argument. */
export function cacheByObject<Key extends object, Result extends object>(compute: (key: Key) => Result) {
  const results = new WeakMap<Key, Result>();
  return (key: Key): Result => {
    const result = results.get(key) ?? compute(key);
    results.set(key, result);
    return result;
  };
}
