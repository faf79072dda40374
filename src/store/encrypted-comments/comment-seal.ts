import { Buffer } from 'buffer';
import { secureStore } from '@/platform/system/secure-store';
import { createQueue } from '@/utils/timing/createQueue';

const KEY_ITEM = 'encrypted_comments_key';
const KEY_BYTES = 32;
const NONCE_BYTES = 24;

const randomBytes = (count: number) => Buffer.from(crypto.getRandomValues(new Uint8Array(count)));

/** Two first uses at once must not make two keys. */
const enqueue = createQueue();

/** Rejects when the secure store fails: a key that couldn't be read is never replaced. */
async function readOrCreateKey() {
  const stored = await secureStore.getItem(KEY_ITEM);
  if (stored) return Buffer.from(stored, 'base64');
  const key = randomBytes(KEY_BYTES);
  await secureStore.setItem(KEY_ITEM, key.toString('base64'));
  return key;
}

export const eraseCommentKey = () => enqueue(() => secureStore.removeItem(KEY_ITEM));

/** Seals texts for ordinary storage, each as a NaCl secret box behind its nonce, under a key in the secure store. */
export async function loadCommentSeal() {
  const [key, { xsalsa20poly1305 }] = await Promise.all([
    enqueue(readOrCreateKey),
    import('@noble/ciphers/salsa.js'),
  ]);

  function seal(text: string) {
    const nonce = randomBytes(NONCE_BYTES);
    const box = xsalsa20poly1305(key, nonce).encrypt(Buffer.from(text));
    return Buffer.concat([nonce, box]).toString('base64');
  }

  /** Undefined for what was sealed under a key that is lost: the user can decrypt that comment again. */
  function open(sealed: string) {
    const bytes = Buffer.from(sealed, 'base64');
    try {
      const cipher = xsalsa20poly1305(key, bytes.subarray(0, NONCE_BYTES));
      return Buffer.from(cipher.decrypt(bytes.subarray(NONCE_BYTES))).toString();
    } catch {
      return undefined;
    }
  }

  return { seal: forEachValue(seal), open: forEachValue(open) };
}

const forEachValue = (convert: (value: string) => string | undefined) => (record: Record<string, string>) =>
  Object.fromEntries(
    Object.entries(record).flatMap(([id, value]) => {
      const converted = convert(value);
      return converted === undefined ? [] : [[id, converted] as const];
    }),
  );
