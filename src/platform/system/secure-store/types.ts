export interface SecureItemOptions {
  /** Named keychain service; without a name the item lies in the store's own. */
  service?: string;
  /**
   * Every read needs the user's finger or face, and the item never leaves this device. A cancelled or failed
   * prompt rejects with a `SecureStoreError`.
   */
  requireAuthentication?: boolean;
  /** What the system's prompt says. */
  prompt?: string;
}

/** Texts that the phone's keychain or keystore keeps. Keys consist of letters, digits, ".", "-" and "_". */
export interface SecureStore {
  /** Resolves with null when there is no such item, and when new fingers or faces have made it unreadable. */
  getItem(key: string, options?: SecureItemOptions): Promise<string | null>;
  /** Resolves once the item is on the disk. */
  setItem(key: string, value: string, options?: SecureItemOptions): Promise<void>;
  removeItem(key: string, options?: SecureItemOptions): Promise<void>;
}
