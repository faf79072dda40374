/*
 * Checks the two ways of repeating a request: backoff, which gives up after a number of retries,
 * and withRetry, which goes on until it succeeds or a call with the same key replaces it. Fake
 * timers make the exact moments of the runs visible.
 */
import { backoff } from './backoff';
import { badHostsPort, withRetry } from './with-retry';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const failing = () => jest.fn<Promise<string>, unknown[]>().mockRejectedValue(new Error('offline'));

test.each([
  [0, [0]],
  [2, [0, 1000, 2000]],
])('with %i retries a failing task runs after %j milliseconds, then fails', async (retries, expected) => {
  const start = Date.now();
  const runs: number[] = [];
  const task = async () => {
    runs.push(Date.now() - start);
    throw new Error('offline');
  };
  // Attached before the clock moves, so that the rejection already has a handler when it comes.
  const outcome = expect(backoff(task, retries)).rejects.toThrow('offline');
  await jest.advanceTimersByTimeAsync(5000);
  await outcome;
  expect(runs).toEqual(expected);
});

describe('a request that must succeed in the end', () => {
  let badHosts: string[] = [];
  beforeAll(() => badHostsPort.provide((hosts) => (badHosts = hosts)));

  test('is repeated, and its host is named until then', async () => {
    const request = failing();
    const done = jest.fn();
    void withRetry('news', request, 'https://news.example/all', 'en').then(done);
    withRetry('rates', failing(), 'https://api.skyvane.example/rates').catch(() => {});
    withRetry('pools', failing(), 'https://www.verdane.example/pools').catch(() => {});

    // One millisecond before the second attempt at 3000. Both of our own hosts are reported as
    // verdane.example, and the set merges them into one entry although they failed under different
    // keys.
    await jest.advanceTimersByTimeAsync(2999);
    expect(badHosts).toEqual(['news.example', 'verdane.example']);
    request.mockResolvedValue('news');
    await jest.advanceTimersByTimeAsync(1);

    expect(done).toHaveBeenCalledWith('news');
    expect(request.mock.calls).toEqual(Array(2).fill(['https://news.example/all', 'en']));
    // The success removed only the entry of its own key; the other two requests have just failed
    // again.
    expect(badHosts).toEqual(['verdane.example']);
  });

  test('makes way for a newer one with the same key, whatever it answers later', async () => {
    // Gets replaced as soon as withRetry makes the first request, which lets the test answer it
    // later.
    let answerFirst = (_text: string) => {};
    const first = withRetry(
      'search',
      () => new Promise<string>((resolve) => (answerFirst = resolve)),
      'https://a.example',
    );
    const firstOutcome = expect(first).rejects.toBeUndefined();
    const abandoned = failing();
    const second = withRetry('search', abandoned, 'https://a.example');
    const secondOutcome = expect(second).rejects.toBeUndefined();
    // Lets the second request fail and set its three-second timer, so that the third call has a
    // pending retry to clear.
    await jest.advanceTimersByTimeAsync(0);

    const third = withRetry('search', async () => 'newest', 'https://a.example');
    // By now the key belongs to a newer call, so this late result is dropped.
    answerFirst('old');
    await expect(third).resolves.toBe('newest');
    await Promise.all([firstOutcome, secondOutcome]);
    await jest.advanceTimersByTimeAsync(10_000);
    expect(abandoned).toHaveBeenCalledTimes(1);
  });
});
