import { Verdane } from '../Verdane';
import { AppVault } from '../vault/AppVault';

/** Serves as key-value storage and as secure store. */
export class MemoryStore {
  readonly items = new Map<string, string>();
  /** Says which operations fail. */
  refuses: (operation: 'read' | 'write', key: string) => boolean = () => false;

  getItem = async (key: string) => {
    this.check('read', key);
    return this.items.get(key) ?? null;
  };

  setItem = async (key: string, value: string) => {
    this.check('write', key);
    this.items.set(key, value);
  };

  removeItem = async (key: string) => {
    this.check('write', key);
    this.items.delete(key);
  };

  getKeys = async () => [...this.items.keys()];

  private check(operation: 'read' | 'write', key: string) {
    if (this.refuses(operation, key)) throw new Error(`Can't ${operation} ${key}`);
  }
}

/** Stores that outlive the app, for tests that restart the engine or break its storage. */
export class TestPhone {
  readonly storage = new MemoryStore();
  readonly secureStore = new MemoryStore();
  private running?: Verdane;

  /** A vault that knows only what is stored. */
  get vault() {
    return new AppVault(this.secureStore);
  }

  /** Ends the engine that runs, and starts a new one. */
  async start(): Promise<Verdane> {
    this.stop();
    this.running = new Verdane(this.storage, this.vault);
    await this.running.init();
    return this.running;
  }

  stop(): void {
    for (const wallet of this.running?.wallets.values() ?? []) wallet.stop();
  }
}
