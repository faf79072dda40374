import type { Chain, ChainTransaction, Trace } from '../../chain/types';

type Handler = (transaction: ChainTransaction, trace: Trace) => Promise<void>;

/** Hands every transaction of a chain on once, one after the other. */
export class Follower {
  private readonly taken = new Map<string, number>();
  private readonly waiting: ChainTransaction[] = [];
  private work: Promise<void> = Promise.resolve();

  constructor(
    private readonly chain: Chain,
    private readonly handle: Handler,
  ) {
    chain.subscribe((trace) => this.take(trace));
  }

  /** Resolves once everything that the chain has reported so far is handled. */
  settled(): Promise<void> {
    return this.work;
  }

  /** Seconds since the oldest transaction that still waits. */
  latency(): number {
    const [oldest] = this.waiting;
    return oldest ? Math.max(0, this.chain.now() - oldest.transaction.now) : 0;
  }

  private take(trace: Trace): void {
    const fresh = trace.transactions.slice(this.taken.get(trace.id) ?? 0);
    if (trace.finished) this.taken.delete(trace.id);
    else this.taken.set(trace.id, trace.transactions.length);
    this.waiting.push(...fresh);
    for (const transaction of fresh) this.work = this.work.then(() => this.next(transaction, trace));
  }

  private async next(transaction: ChainTransaction, trace: Trace): Promise<void> {
    try {
      await this.handle(transaction, trace);
    } catch (error) {
      console.error(`Transaction ${transaction.hash} could not be indexed`, error);
    }
    this.waiting.shift();
  }
}
