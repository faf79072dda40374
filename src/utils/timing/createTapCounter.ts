const MAX_PAUSE_MS = 500;

/** A tap handler that calls `onReached` at the last of `count` taps in quick succession. */
export function createTapCounter(count: number, onReached: () => void): () => void {
  let taps = 0;
  let lastTapAt = 0;
  return () => {
    const now = Date.now();
    taps = now - lastTapAt <= MAX_PAUSE_MS ? taps + 1 : 1;
    lastTapAt = now;
    if (taps < count) return;
    taps = 0;
    onReached();
  };
}
