import type { DocumentKey } from '@/platform/system/document-owners';
import type { KeyValueStorage } from '@/platform/system/storage';
import { createQueue } from '@/utils/timing/createQueue';

export type Fields = Partial<Record<string, unknown>>;

export const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

export enum ReadOutcome {
  Stored = 'stored',
  /** Nothing is stored. */
  Empty = 'empty',
  /** The storage refused. The document is untouched, and a later read may succeed. */
  Unreadable = 'unreadable',
  /** The document was corrupt and has moved to a key of its own. */
  SetAside = 'setAside',
}

interface Options {
  storage: KeyValueStorage;
  key: DocumentKey;
  /** Receives the stored record; throws if it is corrupt. */
  take: (record: Fields) => void;
  /** Awaited before a corrupt document moves aside. If it rejects, the document stays and is unreadable. */
  beforeSetAside?: () => Promise<void>;
}

/** A record stored as JSON under one key. Operations run in order, and nothing is overwritten unread. */
export class StoredDocument {
  private readonly enqueue = createQueue();
  private isRead = false;

  constructor(private readonly options: Options) {}

  /** Never rejects. */
  read(): Promise<ReadOutcome> {
    return this.enqueue(() => this.load()).catch(() => ReadOutcome.Unreadable);
  }

  /** Reads first unless a read has succeeded, and only then asks for the record. */
  write(getRecord: () => object): Promise<void> {
    return this.enqueue(async () => {
      if (!this.isRead) await this.load();
      await this.options.storage.setItem(this.options.key, JSON.stringify(getRecord()));
    });
  }

  remove(): Promise<void> {
    return this.enqueue(async () => {
      await this.options.storage.removeItem(this.options.key);
      this.isRead = true;
    });
  }

  private async load() {
    const text = await this.options.storage.getItem(this.options.key);
    const outcome = text === null ? ReadOutcome.Empty : await this.takeOrSetAside(text);
    this.isRead = true;
    return outcome;
  }

  private async takeOrSetAside(text: string) {
    const { storage, key, take, beforeSetAside } = this.options;
    try {
      const record: unknown = JSON.parse(text);
      if (!isRecord(record)) throw new TypeError('Not a record');
      take(record);
      return ReadOutcome.Stored;
    } catch {
      await beforeSetAside?.();
      await storage.setItem(`${key}/unread/${Date.now()}`, text);
      await storage.removeItem(key);
      return ReadOutcome.SetAside;
    }
  }
}
