import type { KeyValueStorage } from '@/platform/system/storage';
import { storage } from '@/platform/system/storage';

/** The phone's key-value storage, as the engine hands it to its managers. */
export class AppStorage implements KeyValueStorage {
  readonly getItem = storage.getItem;
  readonly setItem = storage.setItem;
  readonly set = storage.setItem;
  readonly removeItem = storage.removeItem;
  readonly getKeys = storage.getKeys;
}
