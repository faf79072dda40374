import type { KeyValueStorage } from '@/platform/storage/types';

export type Fields = Partial<Record<string, unknown>>;

export const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

function parseRecord(text: string) {
  const value: unknown = JSON.parse(text);
  if (!isRecord(value)) {
    throw new TypeError('Not a record');
  }
  return value;
}

/**
 * A record kept as JSON under one key. Its operations take turns, so that what was written last is what stays. A
 * text that couldn't be read is never written over: it moves to a key of its own first.
 */
export class StoredDocument {
  private turn: Promise<unknown> = Promise.resolve();
  private isUnread = false;

  constructor(
    private readonly storage: KeyValueStorage,
    private readonly key: string,
  ) {}

  /** Hands over what is stored, if anything; a record that `take` refuses counts as unreadable. */
  read(take: (record: Fields) => void): Promise<boolean> {
    return this.takeTurn(async () => {
      this.isUnread = true;
      const text = await this.storage.getItem(this.key);
      if (text !== null) {
        take(parseRecord(text));
      }
      this.isUnread = false;
      return text !== null;
    });
  }

  /** Asks for the record when its turn has come: by then it holds what a read before it has brought. */
  write(getRecord: () => object): Promise<void> {
    return this.takeTurn(async () => {
      const text = JSON.stringify(getRecord());
      if (this.isUnread) {
        await this.setAside();
      }
      await this.storage.setItem(this.key, text);
    });
  }

  remove(): Promise<void> {
    return this.takeTurn(async () => {
      await this.storage.removeItem(this.key);
      this.isUnread = false;
    });
  }

  private async setAside() {
    const text = await this.storage.getItem(this.key);
    if (text !== null) {
      await this.storage.setItem(`${this.key}/unread/${Date.now()}`, text);
    }
    this.isUnread = false;
  }

  private takeTurn<Result>(operation: () => Promise<Result>): Promise<Result> {
    const result = this.turn.then(operation);
    this.turn = result.catch(() => {});
    return result;
  }
}
