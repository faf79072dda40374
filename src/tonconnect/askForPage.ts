/** Long enough to reach the browser's X. */
const PAUSE_MS = 3000;

/** By `performance.now()`. */
let refusedAt = Number.NEGATIVE_INFINITY;
let asking: { signal?: AbortSignal } | null = null;

/**
 * Asks the user what a page of the built-in browser wants to know. A page that asks again as soon as it is refused, or
 * many things at once, would hold its user: such a request is refused unasked. `ask` rejects when the user refuses, and
 * `signal` aborts when the page has gone.
 */
export async function askForPage<Answer>(
  ask: () => Promise<Answer>,
  createRefusal: () => unknown,
  signal?: AbortSignal,
): Promise<Answer> {
  const isBusy = asking !== null && !asking.signal?.aborted;
  if (isBusy || performance.now() - refusedAt < PAUSE_MS) throw createRefusal();

  const own = { signal };
  asking = own;
  try {
    return await ask();
  } catch (error) {
    if (!signal?.aborted) refusedAt = performance.now();
    throw error;
  } finally {
    if (asking === own) asking = null;
  }
}
