/*
 * Decides whether a wallet's signature proves control of an address. `checkProof` compares site
 * and time first, then finds the public key, and last rebuilds the signed bytes to verify the
 * signature over them. The payload is only hashed here; whether it was issued and is still unused
 * is for `Payloads.redeem` to say.
 */
import { createHash } from 'node:crypto';
import type { Address, Cell } from '@ton/core';
import { loadStateInit } from '@ton/core';
import { signVerify } from '@ton/crypto';
import * as v from 'valibot';
import { addressText, bocText } from '../../http/input';
import { RequestError } from '../../http/RequestError';
import type { Indexer } from '../Indexer';
import { attempt } from '../ledger/bodies';
import { publicKeyOf } from '../ledger/wallet-codes';

/**
 * The timestamp must be a whole number from 0 up, because `BigInt` throws on fractions and the
 * unsigned write on negatives.
 */
const signedProof = v.object({
  timestamp: v.pipe(v.number(), v.safeInteger(), v.minValue(0)),
  domain: v.object({ value: v.string() }),
  signature: v.string(),
  payload: v.string(),
  state_init: v.optional(bocText),
});

export const proofRequest = v.object({ address: addressText, proof: signedProof });

type SignedProof = v.InferOutput<typeof signedProof>;

/** A proof made for another site opens nothing here: that site could present it in the wallet's name. */
export const PROOF_DOMAIN = 'verdane.example';

/** Seconds by which the wallet's clock may be off. */
const CLOCK_TOLERANCE_SECONDS = 15 * 60;

const sha256 = (...parts: Buffer[]) => createHash('sha256').update(Buffer.concat(parts)).digest();

function numberBytes(size: number, write: (bytes: Buffer) => void): Buffer {
  const bytes = Buffer.alloc(size);
  write(bytes);
  return bytes;
}

/**
 * Must match the wallet's bytes exactly: the workchain is big-endian, the length and the timestamp
 * little-endian. The length counts the domain's UTF-8 bytes, not its characters.
 */
function signedHash(address: Address, { timestamp, domain, payload }: SignedProof): Buffer {
  const site = Buffer.from(domain.value);
  const message = sha256(
    Buffer.from('ton-proof-item-v2/'),
    numberBytes(4, (bytes) => bytes.writeInt32BE(address.workChain)),
    address.hash,
    numberBytes(4, (bytes) => bytes.writeUInt32LE(site.length)),
    site,
    numberBytes(8, (bytes) => bytes.writeBigUInt64LE(BigInt(timestamp))),
    Buffer.from(payload),
  );
  return sha256(Buffer.from([0xff, 0xff]), Buffer.from('ton-connect'), message);
}

/**
 * The state init comes from the caller, so its key counts only if the init hashes to the claimed
 * address; `publicKeyOf` sees to that.
 */
function keyOfInit(stateInit: Cell, address: Address): Buffer | undefined {
  const init = attempt(() => loadStateInit(stateInit.beginParse()));
  return init && publicKeyOf(init, address);
}

/** Throws unless the wallet at the address made the proof, for this site and just now. */
export async function checkProof(
  address: Address,
  proof: SignedProof,
  { chain, wallets }: Indexer,
  site = PROOF_DOMAIN,
): Promise<void> {
  const refuse = (why: string) => new RequestError(401, `The proof is not valid: ${why}`);
  if (proof.domain.value !== site) throw refuse('it was made for another site');
  // The difference counts both ways: 900 seconds early or late still passes, 901 doesn't.
  if (Math.abs(chain.now() - proof.timestamp) > CLOCK_TOLERANCE_SECONDS) throw refuse('it is out of date');
  const key = proof.state_init ? keyOfInit(proof.state_init, address) : await wallets.publicKey(address);
  if (!key) throw refuse('the wallet has no known key');
  const signature = Buffer.from(proof.signature, 'base64');
  // The length is tested first because `signVerify` throws on a signature of another size, and
  // decoding base64 skips bad characters without an error.
  if (signature.length !== 64 || !signVerify(signedHash(address, proof), signature, key)) {
    throw refuse('wrong signature');
  }
}
