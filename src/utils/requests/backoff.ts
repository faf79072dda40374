import { delay } from '@/utils/timing/delay';

/** Repeats a task every second until it succeeds. Fails once the retries are used up or the signal has aborted. */
export async function backoff<Result>(
  task: () => Promise<Result>,
  retries = Number.POSITIVE_INFINITY,
  signal?: AbortSignal,
) {
  for (let left = retries; ; left--) {
    try {
      return await task();
    } catch (error) {
      if (left > 0 && !signal?.aborted) await delay(1000);
      if (left <= 0 || signal?.aborted) throw error;
    }
  }
}
