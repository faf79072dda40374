import type { SecureStore } from '@/platform/system/secure-store/types';
import { ChunkedItem } from './ChunkedItem';

/**
 * The vault's text in the secure store, safe against a write that is cut off at any point. While a backup exists it
 * is the valid text; removing it commits the write. Callers run one operation at a time.
 */
export class VaultStorage {
  private readonly main: ChunkedItem;
  private readonly backup: ChunkedItem;

  constructor(
    private readonly store: SecureStore,
    private readonly name: string,
  ) {
    this.main = new ChunkedItem(store, name);
    this.backup = new ChunkedItem(store, `${name}_backup`);
  }

  /** Null when no vault is stored. */
  async read(): Promise<string | null> {
    const backedUp = await this.backup.read();
    if (backedUp === null) {
      return this.main.read();
    }
    // The vault opens on a full disk too; the next read restores it.
    await this.commit(backedUp).catch(() => {});
    return backedUp;
  }

  async write(text: string): Promise<void> {
    if (!(await this.backup.exists())) {
      await this.main.copyTo(this.backup);
    }
    await this.commit(text);
  }

  /** Tries both items, and rejects if one is left. */
  async erase(): Promise<void> {
    try {
      await this.main.remove();
    } finally {
      await this.backup.remove();
    }
  }

  /** Keeps the text under the first free name of "…_aside_0", "…_aside_1" and so on, which nothing erases. */
  async moveAside(): Promise<void> {
    const valid = (await this.backup.exists()) ? this.backup : this.main;
    for (let slot = 0; ; slot++) {
      const aside = this.aside(slot);
      if (!(await aside.exists())) {
        await valid.copyTo(aside);
        return this.erase();
      }
    }
  }

  hasAside(): Promise<boolean> {
    return this.aside(0).exists();
  }

  private aside(slot: number) {
    return new ChunkedItem(this.store, `${this.name}_aside_${slot}`);
  }

  private async commit(text: string) {
    await this.main.write(text);
    await this.backup.remove();
  }
}
