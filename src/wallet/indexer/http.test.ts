/*
 * Checks the time limit of `fetchText` with fake timers and a fetch that settles only when its
 * signal aborts.
 */
import { fetchText } from './http';

afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('a question gives up in the end, an order waits for its answer', async () => {
  jest.useFakeTimers();
  jest.spyOn(globalThis, 'fetch').mockImplementation(
    (_, init) =>
      new Promise((_resolve, reject) => {
        init?.signal?.addEventListener('abort', () => reject(new Error('Aborted')));
      }),
  );
  const ended: string[] = [];
  for (const method of ['GET', 'POST']) {
    fetchText('https://indexer.example', { method }).catch(({ message }) =>
      ended.push(`${method}: ${message}`),
    );
  }
  // An hour is far beyond the 30 seconds of a GET; the POST sets no timer and stays pending.
  await jest.advanceTimersByTimeAsync(3_600_000);
  expect(ended).toEqual(['GET: Network Error']);
});
