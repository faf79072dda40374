import { requireNativeModule } from 'expo';

/** Where the earlier version of the app kept keys, before it moved on to the secure store. Nothing is added here. */
export interface OlderKeyStore {
  /** Resolves with null when nothing is stored under the name. */
  getItem(name: string): Promise<string | null>;
  removeItem(name: string): Promise<void>;
}

/** Written in Kotlin and Swift, in `modules/older-key-store`. */
const native = () => requireNativeModule<OlderKeyStore>('OlderKeyStore');

export const olderKeyStore: OlderKeyStore = {
  getItem: async (name) => native().getItem(name),
  removeItem: async (name) => native().removeItem(name),
};
