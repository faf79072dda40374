export interface Entry {
  /** Logical time of the first transaction by which the event reached the account. */
  lt: number;
  at: number;
  traceId: string;
}

export interface Page {
  limit: number;
  beforeLt?: number;
}

/** The number of entries before the given logical time; they are in order of time. */
function countBefore(entries: readonly Entry[], lt: number): number {
  let low = 0;
  let high = entries.length;
  while (low < high) {
    const middle = (low + high) >> 1;
    const entry = entries[middle];
    if (entry && entry.lt < lt) low = middle + 1;
    else high = middle;
  }
  return low;
}

/** Lists of events by topic (an account, or an account and its token), each in order of time. */
export class History {
  private readonly topics = new Map<string, Entry[]>();
  private readonly traces = new Map<string, Map<string, Entry>>();

  /** An event stands where it first reached the topic, however often it comes back. */
  add(topic: string, entry: Entry): void {
    const topics = this.traces.get(entry.traceId) ?? new Map<string, Entry>();
    if (topics.has(topic)) return;
    this.traces.set(entry.traceId, topics.set(topic, entry));
    const entries = this.topics.get(topic);
    if (entries) entries.push(entry);
    else this.topics.set(topic, [entry]);
  }

  /** Newest first. */
  page(topic: string, { limit, beforeLt = Number.POSITIVE_INFINITY }: Page): Entry[] {
    const entries = this.topics.get(topic) ?? [];
    const end = countBefore(entries, beforeLt);
    return entries.slice(Math.max(0, end - limit), end).reverse();
  }

  entry(topic: string, traceId: string): Entry | undefined {
    return this.traces.get(traceId)?.get(topic);
  }
}
