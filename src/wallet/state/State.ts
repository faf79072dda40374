import type { DocumentKey } from '@/platform/system/document-owners';
import type { KeyValueStorage } from '@/platform/system/storage';
import { type Fields, ReadOutcome, StoredDocument } from './StoredDocument';

/** A function runs again on the stored record if that is read later, so it must be pure. */
type Change<Data> = Partial<Data> | ((data: Data) => Partial<Data>);
type Listener<Data> = (data: Data) => void;

export interface PersistOptions<Data> {
  storage: KeyValueStorage;
  key: DocumentKey;
  /** The fields to store; all if absent. A change that leaves them as they are writes nothing. */
  storedFields?: readonly (keyof Data)[];
  /** Builds the document where it is more than a choice of fields. */
  partialize?: (data: Data) => object;
  /** The layout's version, a whole number. */
  version?: number;
  /** Migrates a record of an older version, 0 if it names none. */
  onUpdate?: (storedVersion: number, data: Data) => Partial<Data>;
  /** A record that fails this, once migrated, counts as corrupt. */
  isValid?: (data: Data) => boolean;
  rehydrated?: (data: Data) => void;
  /** Moves what belongs to a corrupt document aside, before the document itself moves. */
  beforeSetAside?: () => Promise<void>;
}

const applyChange = <Data>(data: Data, change: Change<Data>): Data => ({
  ...data,
  ...(typeof change === 'function' ? change(data) : change),
});

const pick = <Data>(data: Data, fields: readonly (keyof Data)[]) =>
  Object.fromEntries(fields.map((field) => [field, data[field]]));

/** An observable record, persisted if wanted. Every change replaces it by a new one. */
export class State<Data extends object> {
  data: Data;
  private readonly listeners = new Set<Listener<Data>>();
  private persistence?: { options: PersistOptions<Data>; document: StoredDocument };
  /** While a read is due: the changes to replay on what it brings, and the record before them. */
  private replay?: { base: Data; changes: Change<Data>[] };
  /** The record after the last change. Differs from `data` after `clear`, which stores nothing. */
  private toStore: Data;
  /** The write that hasn't started yet; further changes share it. */
  private nextWrite?: Promise<boolean>;
  /** The record that the document holds, where that is known. */
  private stored?: Data;

  constructor(readonly initialState: Data) {
    this.data = initialState;
    this.toStore = initialState;
  }

  /** From now on every change is stored. Reads and writes nothing itself. */
  persist(options: PersistOptions<Data>): this {
    const take = (stored: Fields) => this.take(stored, options);
    this.persistence = { options, document: new StoredDocument({ ...options, take }) };
    this.replay = { base: this.data, changes: [] };
    return this;
  }

  readonly subscribe = (listener: Listener<Data>) => {
    this.listeners.add(listener);
    return () => {
      this.listeners.delete(listener);
    };
  };

  readonly getSnapshot = () => this.data;

  set(change: Change<Data>): void {
    void this.apply(change);
  }

  /** Waits until the change is stored; false when it can't be, and so lives in memory only. */
  async setAsync(change: Change<Data>): Promise<boolean> {
    return this.apply(change);
  }

  clear(): void {
    this.data = this.initialState;
    this.notify();
  }

  async clearPersist(): Promise<void> {
    this.replay = undefined;
    this.nextWrite = undefined;
    this.stored = undefined;
    await this.persistence?.document.remove();
  }

  /** Lays the stored record over the current one. Never rejects. */
  async rehydrate(): Promise<ReadOutcome> {
    if (!this.persistence) {
      return ReadOutcome.Empty;
    }
    this.replay ??= { base: this.data, changes: [] };
    return this.persistence.document.read();
  }

  private take(stored: Fields, { version = 0, onUpdate, isValid, rehydrated }: PersistOptions<Data>) {
    if (!this.replay) {
      return;
    }
    const storedVersion = typeof stored.__version === 'number' ? stored.__version : 0;
    const isOutdated = onUpdate && storedVersion < version;
    const merged = { ...this.replay.base, ...stored };
    const migrated = isOutdated ? applyChange(merged, onUpdate(storedVersion, merged)) : merged;
    if (isValid?.(migrated) === false) throw new TypeError('Not the expected layout');
    this.data = this.replay.changes.reduce<Data>(applyChange, migrated);
    this.toStore = this.data;
    this.stored = isOutdated ? undefined : merged;
    this.replay = undefined;
    if (isOutdated) void this.write();

    try {
      rehydrated?.(this.data);
      this.notify();
    } catch {
      // A failing listener doesn't make the document corrupt.
    }
  }

  private apply(change: Change<Data>) {
    this.data = applyChange(this.data, change);
    this.toStore = this.data;
    this.replay?.changes.push(change);
    const written = this.write();
    this.notify();
    return written;
  }

  private notify() {
    for (const listener of [...this.listeners]) {
      // An earlier one may have removed it.
      if (this.listeners.has(listener)) listener(this.data);
    }
  }

  private write(): Promise<boolean> {
    if (!this.persistence) {
      return Promise.resolve(true);
    }
    if (this.nextWrite) {
      return this.nextWrite;
    }
    const { options, document } = this.persistence;
    const { storedFields, version } = options;
    const { partialize = (data) => (storedFields ? pick(data, storedFields) : data) } = options;
    const { stored } = this;
    if (stored && storedFields?.every((field) => stored[field] === this.toStore[field])) {
      return Promise.resolve(true);
    }
    const close = () => {
      if (this.nextWrite === write) this.nextWrite = undefined;
    };
    const write: Promise<boolean> = document
      .write(() => {
        close();
        this.replay = undefined;
        this.stored = this.toStore;
        return { ...partialize(this.toStore), __version: version };
      })
      .then(
        () => true,
        () => {
          close();
          this.stored = undefined;
          return false;
        },
      );
    this.nextWrite = write;
    return write;
  }
}
