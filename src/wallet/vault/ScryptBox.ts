/*
 * Turns a text into an envelope that can be stored as plain fields, and back. Both directions meet
 * in deriveBox, which makes the key from passcode and salt and takes the nonce from that same
 * salt. An envelope carries its own cost numbers and decrypt derives with those, so a change of
 * the cost here affects new envelopes only.
 */
import * as v from 'valibot';
import { scrypt } from '@/platform/system/scrypt';
import { CorruptVaultError, WrongPasscodeError } from './errors';

const KIND = 'encrypted-scrypt-tweetnacl';
const SALT_BYTES = 32;
const NONCE_BYTES = 24;
const KEY_BYTES = 32;
const cost = { N: 16384, r: 8, p: 1 };

const hex = v.pipe(v.string(), v.hexadecimal());
const anyEnvelope = v.object({ kind: v.string() });
const scryptEnvelope = v.object({
  kind: v.literal(KIND),
  N: v.number(),
  r: v.number(),
  p: v.number(),
  salt: hex,
  ct: hex,
});

export type Envelope = v.InferOutput<typeof scryptEnvelope>;

async function deriveBox(passcode: string, salt: Uint8Array, { N, r, p }: typeof cost) {
  const [{ secretbox }, key] = await Promise.all([
    import('@noble/ciphers/salsa.js'),
    scrypt(Buffer.from(passcode), salt, { N, r, p, length: KEY_BYTES }),
  ]);
  // The nonce is the first 24 of the salt's 32 bytes, so the envelope needs no field for it. In
  // return each encryption needs a fresh salt.
  return secretbox(key, salt.subarray(0, NONCE_BYTES));
}

async function encrypt(passcode: string, plaintext: string): Promise<Envelope> {
  const salt = Buffer.from(crypto.getRandomValues(new Uint8Array(SALT_BYTES)));
  const box = await deriveBox(passcode, salt, cost);
  const ciphertext = Buffer.from(box.seal(Buffer.from(plaintext)));
  return { kind: KIND, ...cost, salt: salt.toString('hex'), ct: ciphertext.toString('hex') };
}

/** Takes the envelope as it was read from a store, and checks it. */
async function decrypt(passcode: string, envelope: unknown): Promise<string> {
  // Goes before the full check, which would reject another kind too, but without naming it in the
  // error.
  if (v.is(anyEnvelope, envelope) && envelope.kind !== KIND) {
    throw new CorruptVaultError(`Unsupported encryption format ${envelope.kind}`);
  }
  if (!v.is(scryptEnvelope, envelope)) {
    throw new CorruptVaultError();
  }
  const box = await deriveBox(passcode, Buffer.from(envelope.salt, 'hex'), envelope);
  // Secretbox authenticates what it opens, so a wrong key throws here instead of giving garbled
  // text.
  try {
    return Buffer.from(box.open(Buffer.from(envelope.ct, 'hex'))).toString();
  } catch {
    throw new WrongPasscodeError();
  }
}

/** A text under a passcode: scrypt derives the key, NaCl's secretbox encrypts. */
export const ScryptBox = { encrypt, decrypt };
