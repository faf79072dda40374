import { Logger } from '@/utils/errors/logger';
import type { State } from '../state/State';

export interface LoadStatus {
  isLoading: boolean;
  isReloading: boolean;
  /** Why the last load failed, for the user to copy into a report. */
  error: string | null;
}

export const idleStatus: LoadStatus = { isLoading: false, isReloading: false, error: null };

/**
 * Runs the loads of one `State` and keeps its flags. Loads may overlap: a reply is dropped once that of a newer load
 * has been applied, and only the newest load ends `isLoading` or reports an error.
 */
export class Loader<Data extends object> {
  private status = idleStatus;
  private lastStarted = 0;
  private lastApplied = 0;
  private lastReload = 0;

  constructor(
    /** Begins the error text. */
    private readonly name: string,
    private readonly state: State<Data>,
    /** What the state shows of the status. */
    private readonly toFields: (status: LoadStatus) => Partial<Data>,
  ) {}

  /** Rejects when the request fails. `toChange` runs only for a reply that still counts. */
  async loadOrThrow<Reply>(request: () => Promise<Reply>, toChange: (reply: Reply) => Partial<Data>) {
    const id = ++this.lastStarted;
    this.update({ isLoading: true, error: null });
    try {
      const reply = await request();
      if (id > this.lastApplied) {
        this.lastApplied = id;
        this.update(id === this.lastStarted ? { isLoading: false } : {}, toChange(reply));
      }
    } catch (error) {
      if (id === this.lastStarted) {
        this.update({ isLoading: false, error: `[${this.name}]: ${Logger.getErrorMessage(error)}` });
      }
      throw error;
    }
  }

  /** Never rejects: after a failure the last data stay. */
  async load<Reply>(request: () => Promise<Reply>, toChange: (reply: Reply) => Partial<Data>) {
    await this.loadOrThrow(request, toChange).catch(() => {});
  }

  /** Sets `isReloading` around a load. */
  async reload<Result>(load: () => Promise<Result>): Promise<Result> {
    const id = ++this.lastReload;
    this.update({ isReloading: true });
    try {
      return await load();
    } finally {
      if (id === this.lastReload) this.update({ isReloading: false });
    }
  }

  /** Drops the replies of all loads under way. */
  cancel() {
    this.lastApplied = ++this.lastStarted;
    this.lastReload++;
    this.update(idleStatus);
  }

  private update(status: Partial<LoadStatus>, change?: Partial<Data>) {
    this.status = { ...this.status, ...status };
    this.state.set({ ...change, ...this.toFields(this.status) });
  }
}
