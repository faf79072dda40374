import type { DocumentKey } from '@/platform/system/document-owners';
import type { KeyValueStorage } from '@/platform/system/storage';

/** The storage as one wallet has it. What still runs when the wallet is removed writes nothing back. */
export class WalletStorage implements KeyValueStorage {
  private isClosed = false;

  constructor(private readonly storage: KeyValueStorage) {}

  getItem = (key: string) => this.storage.getItem(key);
  removeItem = (key: string) => this.storage.removeItem(key);
  getKeys = () => this.storage.getKeys();

  setItem = async (key: DocumentKey, value: string) => {
    if (!this.isClosed) await this.storage.setItem(key, value);
  };

  close(): void {
    this.isClosed = true;
  }
}
