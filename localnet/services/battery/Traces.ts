/*
 * Turns the chain's trace updates into promises: `end` resolves at once for an identifier already
 * seen finished, so a trace that ends before anybody asks is not missed.
 */
import type { Chain } from '../../chain/types';

/** Knows which traces have run to their end. */
export class Traces {
  private readonly finished = new Set<string>();
  private readonly waiting = new Map<string, () => void>();

  constructor(chain: Chain) {
    chain.subscribe(({ id, finished }) => {
      if (!finished) return;
      this.finished.add(id);
      this.waiting.get(id)?.();
      this.waiting.delete(id);
    });
  }

  end(id: string): Promise<void> {
    if (this.finished.has(id)) return Promise.resolve();
    return new Promise((resolve) => this.waiting.set(id, resolve));
  }
}
