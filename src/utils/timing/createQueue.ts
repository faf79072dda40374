/** Runs operations one after another, in the order in which they came. A failed one doesn't stop the next. */
export function createQueue() {
  let last: Promise<unknown> = Promise.resolve();
  return <Result>(operation: () => Promise<Result>): Promise<Result> => {
    const result = last.then(operation);
    // Keeps no result, which may be a secret.
    last = result.then(
      () => {},
      () => {},
    );
    return result;
  };
}
