import type { KeyValueStorage } from '@/platform/system/storage';
import { type PersistOptions, State } from '../state/State';

export interface ManagerOptions<Data> extends Omit<PersistOptions<Data>, 'key'> {
  storage: KeyValueStorage;
  persistPath: string;
  /** The document's name below the wallet's `persistPath`. */
  document: string;
}

/** Owns one persisted `State` of one wallet. */
export abstract class Manager<Data extends object> {
  readonly state: State<Data>;

  constructor(initialState: Data, { persistPath, document, ...options }: ManagerOptions<Data>) {
    this.state = new State(initialState).persist({ ...options, key: `${persistPath}/${document}` });
  }

  async rehydrate(): Promise<void> {
    await this.state.rehydrate();
  }

  /** Back to the initial state, in memory and in storage. */
  protected async erase() {
    this.state.clear();
    await this.state.clearPersist();
  }
}
