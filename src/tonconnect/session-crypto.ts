import nacl from 'tweetnacl';
import type { SessionKeyPair } from './connected-apps/session-keys';

// TON Connect's session encryption: a NaCl box behind its nonce. Keys are in hex, sealed messages in Base64.

const fromHex = (hex: string) => new Uint8Array(Buffer.from(hex, 'hex'));
const toHex = (bytes: Uint8Array) => Buffer.from(bytes).toString('hex');

export function createSessionKeyPair(): SessionKeyPair {
  const { publicKey, secretKey } = nacl.box.keyPair();
  return { publicKey: toHex(publicKey), secretKey: toHex(secretKey) };
}

export function seal(text: string, { secretKey }: SessionKeyPair, receiver: string): string {
  const nonce = nacl.randomBytes(nacl.box.nonceLength);
  const box = nacl.box(new Uint8Array(Buffer.from(text)), nonce, fromHex(receiver), fromHex(secretKey));
  return Buffer.concat([nonce, box]).toString('base64');
}

/** The box's authenticator: tells sealed messages apart, however their Base64 is written. */
export const readSeal = (sealed: string): string =>
  Buffer.from(sealed, 'base64')
    .subarray(nacl.box.nonceLength, nacl.box.nonceLength + nacl.box.overheadLength)
    .toString('base64');

/** Null unless the sender sealed it for this key. */
export function unseal(sealed: string, { secretKey }: SessionKeyPair, sender: string): string | null {
  const bytes = new Uint8Array(Buffer.from(sealed, 'base64'));
  const nonce = bytes.slice(0, nacl.box.nonceLength);
  if (nonce.length < nacl.box.nonceLength) return null;
  const text = nacl.box.open(bytes.slice(nonce.length), nonce, fromHex(sender), fromHex(secretKey));
  return text && Buffer.from(text).toString();
}
