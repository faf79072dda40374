/*
 * Builds the message that proves control of an address, and signs it if the secret key is at hand.
 * `createUnsignedTonProof` parses the address, takes the time from the chain's clock and lays out
 * the bytes. `createTonProof` adds a signature over their hash, whereas a hardware wallet gets the
 * bytes themselves. The two functions for our own services differ only in their fixed domain.
 * Failures on either path end as a `TonProofError` that keeps its cause.
 */
import { Address } from '@ton/core';
import { sha256_sync, sign } from '@/platform/libraries/ton-crypto';
import { PROOF_DOMAIN } from '@/utils/release';
import { type ClockSource, getRawTimeFromLiteserverSafely } from './chain-clock';

// TON Connect's "ton_proof": a wallet shows a site that it holds the key of its address.

export interface ProofRequest {
  /** Raw or friendly. */
  address: string;
  domain: string;
  payload: string;
  /** A bag of cells in Base64. */
  walletStateInit: string;
}

interface Claim {
  timestamp: number;
  /**
   * The length counts UTF-8 bytes, not characters: "é.ton" has 6.
   */
  domain: { length_bytes: number; value: string };
  payload: string;
  /**
   * Travels with the proof but isn't part of the signed message.
   */
  state_init: string;
}

export interface TonProof {
  /** Raw. */
  address: string;
  proof: Claim & { signature: string };
}

/** For a hardware wallet, which hashes and signs `messageBuffer` itself. */
export interface UnsignedTonProof {
  address: string;
  proof: Claim;
  messageBuffer: Buffer;
}

export class TonProofError extends Error {
  override name = 'TonProofError';

  constructor(options: ErrorOptions) {
    super('Failed to create proof', options);
  }
}

/**
 * The order, widths and byte orders are fixed by the protocol: whoever verifies the proof rebuilds
 * the same bytes, and a single difference makes the signature invalid.
 */
function writeMessage(address: Address, { timestamp, domain, payload }: Claim): Buffer {
  const workchain = Buffer.alloc(4);
  // Signed and big-endian, unlike the length and the time: -1 becomes ff ff ff ff.
  workchain.writeInt32BE(address.workChain);
  const domainLength = Buffer.alloc(4);
  domainLength.writeUInt32LE(domain.length_bytes);
  const time = Buffer.alloc(8);
  // Node writes at most 6 bytes this way. The last two of the eight stay 0, which is right for
  // times below 2^48.
  time.writeUIntLE(timestamp, 0, 6);
  return Buffer.concat([
    Buffer.from('ton-proof-item-v2/'),
    workchain,
    address.hash,
    domainLength,
    Buffer.from(domain.value),
    time,
    Buffer.from(payload),
  ]);
}

/** What the key signs for a proof's message. */
export const hashProofMessage = (message: Buffer) =>
  sha256_sync(Buffer.concat([Buffer.from([0xff, 0xff]), Buffer.from('ton-connect'), sha256_sync(message)]));

export async function createUnsignedTonProof(
  skyvane: ClockSource,
  { address, domain, payload, walletStateInit }: ProofRequest,
): Promise<UnsignedTonProof> {
  try {
    const account = Address.parse(address);
    // The same object goes into the message and to the caller, so the time and domain reported are
    // those that get signed.
    const proof = {
      timestamp: await getRawTimeFromLiteserverSafely(skyvane),
      domain: { length_bytes: Buffer.byteLength(domain), value: domain },
      payload,
      state_init: walletStateInit,
    };
    return { address: account.toRawString(), proof, messageBuffer: writeMessage(account, proof) };
  } catch (cause) {
    throw new TonProofError({ cause });
  }
}

export async function createTonProof(
  skyvane: ClockSource,
  { secretKey, ...request }: ProofRequest & { secretKey: Buffer },
): Promise<TonProof> {
  // Outside the `try`, because it already throws a `TonProofError`; inside, that would be wrapped
  // in a second one.
  const { address, proof, messageBuffer } = await createUnsignedTonProof(skyvane, request);
  try {
    const signature = sign(hashProofMessage(messageBuffer), secretKey).toString('base64');
    return { address, proof: { ...proof, signature } };
  } catch (cause) {
    throw new TonProofError({ cause });
  }
}

/** The proof that our own services accept. */
export const signProofForVerdane = (
  skyvane: ClockSource,
  address: string,
  secretKey: Buffer,
  payload: string,
  walletStateInit: string,
) => createTonProof(skyvane, { address, secretKey, payload, walletStateInit, domain: PROOF_DOMAIN });

/**
 * The signature has to be added to `proof` afterwards to make it a `TonProof`.
 */
export const createUnsignedSignProofForHardware = (
  skyvane: ClockSource,
  address: string,
  payload: string,
  walletStateInit: string,
) => createUnsignedTonProof(skyvane, { address, payload, walletStateInit, domain: PROOF_DOMAIN });
