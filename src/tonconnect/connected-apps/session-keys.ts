import { secureStore } from '@/platform/system/secure-store';

export interface SessionKeyPair {
  /** Hex, as all session keys. This one is the wallet's id on the bridge. */
  publicKey: string;
  secretKey: string;
}

// The secret key of each remote session is an item of its own in the keychain, found by the public key.
const nameOf = (publicKey: string) => `tonconnect-session-${publicKey}`;

/** Read once per run: the keychain is slow, and locked while the phone is. */
const known = new Map<string, string>();

/** Null when the key is gone for good. Rejects when it can't be read now. */
export async function readSessionKey(publicKey: string): Promise<string | null> {
  const secretKey = known.get(publicKey) ?? (await secureStore.getItem(nameOf(publicKey)));
  if (secretKey) known.set(publicKey, secretKey);
  return secretKey;
}

export async function storeSessionKey({ publicKey, secretKey }: SessionKeyPair): Promise<void> {
  known.set(publicKey, secretKey);
  await secureStore.setItem(nameOf(publicKey), secretKey);
}

export async function removeSessionKey(publicKey: string): Promise<void> {
  known.delete(publicKey);
  await secureStore.removeItem(nameOf(publicKey));
}
