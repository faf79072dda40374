import type { KeyValueStorage } from '@/platform/storage/types';
import { type Fields, StoredDocument } from './StoredDocument';

type Change<Data> = Partial<Data> | ((data: Data) => Partial<Data>);
type Listener<Data> = (data: Data) => void;

export interface PersistOptions<Data> {
  storage: KeyValueStorage;
  key: string;
  /** The fields worth storing; the whole record if absent. */
  partialize?: (data: Data) => object;
  /** The layout's version, a whole number. */
  version?: number;
  /** Brings a record that was stored in an older layout, 0 if it names none, up to date. */
  onUpdate?: (storedVersion: number, data: Data) => Partial<Data>;
  rehydrated?: (data: Data) => void;
}

/** A record that screens watch. Every change replaces it by a new one. */
export class State<Data extends object> {
  data: Data;
  private readonly listeners = new Set<Listener<Data>>();
  private persistence?: { options: PersistOptions<Data>; document: StoredDocument };

  constructor(readonly initialState: Data) {
    this.data = initialState;
  }

  /** From now on every change is stored, in place of the document that is there: call `rehydrate` before the first. */
  persist(options: PersistOptions<Data>): this {
    this.persistence = { options, document: new StoredDocument(options.storage, options.key) };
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
    this.apply(change);
  }

  /** Waits until the change is stored; false when it can't be, and so will be lost with this run of the app. */
  async setAsync(change: Change<Data>): Promise<boolean> {
    return this.apply(change);
  }

  clear(): void {
    this.data = this.initialState;
    this.notify();
  }

  async clearPersist(): Promise<void> {
    await this.persistence?.document.remove();
  }

  /** Lays the stored record over the current one. Where that fails, the current one has to do. */
  async rehydrate(): Promise<void> {
    if (!this.persistence) {
      return;
    }
    const { options, document } = this.persistence;
    try {
      if (await document.read((stored) => this.take(stored, options))) {
        options.rehydrated?.(this.data);
        this.notify();
      }
    } catch {
      // The document keeps what couldn't be read.
    }
  }

  private take(stored: Fields, { version = 0, onUpdate }: PersistOptions<Data>) {
    this.data = { ...this.data, ...stored };
    const storedVersion = typeof stored.__version === 'number' ? stored.__version : 0;
    if (onUpdate && storedVersion < version) {
      this.data = { ...this.data, ...onUpdate(storedVersion, this.data) };
      this.write();
    }
  }

  private apply(change: Change<Data>) {
    const fields = typeof change === 'function' ? change(this.data) : change;
    this.data = { ...this.data, ...fields };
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

  private async write() {
    if (!this.persistence) {
      return true;
    }
    const { options, document } = this.persistence;
    const { partialize = (data) => data, version } = options;
    try {
      await document.write(() => ({ ...partialize(this.data), __version: version }));
      return true;
    } catch {
      return false;
    }
  }
}
