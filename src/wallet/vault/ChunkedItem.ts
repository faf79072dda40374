import type { SecureStore } from '@/platform/system/secure-store/types';
import { CorruptVaultError } from './errors';

const CHUNK_LENGTH = 2048;

/** A text too long for one item of the secure store: numbered chunks and their count. Without the count it is absent. */
export class ChunkedItem {
  constructor(
    private readonly store: SecureStore,
    private readonly name: string,
  ) {}

  async exists(): Promise<boolean> {
    return (await this.readCount()) !== null;
  }

  async read(): Promise<string | null> {
    const count = await this.readCount();
    if (count === null) {
      return null;
    }
    if (!/^[1-9]\d*$/.test(count)) {
      throw new CorruptVaultError();
    }
    let text = '';
    for (let index = 0; index < Number(count); index++) {
      const chunk = await this.store.getItem(this.chunkKey(index));
      if (!chunk) throw new CorruptVaultError(`Missing chunk ${index}`);
      text += chunk;
    }
    return text;
  }

  /** The count goes last, so an item that was absent appears whole or not at all. */
  async write(text: string): Promise<void> {
    const count = Math.ceil(text.length / CHUNK_LENGTH);
    for (let index = 0; index < count; index++) {
      const start = index * CHUNK_LENGTH;
      await this.store.setItem(this.chunkKey(index), text.slice(start, start + CHUNK_LENGTH));
    }
    await this.store.setItem(this.countKey, String(count));
  }

  /** Copies the items as they are, also where they don't add up to a text. */
  async copyTo(target: ChunkedItem): Promise<void> {
    const count = await this.readCount();
    if (count === null) {
      return;
    }
    for (const [index, chunk] of await this.findChunks(count)) {
      await this.store.setItem(target.chunkKey(index), chunk);
    }
    await this.store.setItem(target.countKey, count);
  }

  /** Rejects if the item is still there. Chunks that can't be deleted stay until the next removal. */
  async remove(): Promise<void> {
    const count = await this.readCount().catch(() => null);
    try {
      await this.store.removeItem(this.countKey);
    } catch (error) {
      // Android forgets the item even when the disk refuses, and may write that later.
      if (count !== null) await this.store.setItem(this.countKey, count).catch(() => {});
      throw error;
    }
    try {
      // From the end, so that the next removal finds what this one leaves.
      for (const [index] of (await this.findChunks(count)).reverse()) {
        await this.store.removeItem(this.chunkKey(index));
      }
    } catch {}
  }

  /** The counted chunks that exist, and those that a longer text left behind them. */
  private async findChunks(count: string | null) {
    const chunks: [index: number, chunk: string][] = [];
    for (let index = 0; ; index++) {
      const chunk = await this.store.getItem(this.chunkKey(index));
      if (chunk) chunks.push([index, chunk]);
      else if (index >= (Number(count) || 0)) return chunks;
    }
  }

  private async readCount() {
    return (await this.store.getItem(this.countKey)) || null;
  }

  private get countKey() {
    return `${this.name}_chunks`;
  }

  private chunkKey(index: number) {
    return `${this.name}_chunk_${index}`;
  }
}
