import { delay } from './delay';

/** Repeats a task every second until it succeeds, or fails once the retries are used up. */
export async function backoff<Result>(task: () => Promise<Result>, retries = Number.POSITIVE_INFINITY) {
  for (let left = retries; ; left--) {
    try {
      return await task();
    } catch (error) {
      if (left <= 0) throw error;
    }
    await delay(1000);
  }
}
