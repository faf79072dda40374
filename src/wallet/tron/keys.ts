import { secp256k1 } from '@noble/curves/secp256k1.js';
import { hmac } from '@noble/hashes/hmac.js';
import { sha512 } from '@noble/hashes/sha2.js';
import { keccak_256 } from '@noble/hashes/sha3.js';
import { hex, utf8 } from '@scure/base';
import { HDKey } from '@scure/bip32';
import { TronAddress } from './TronAddress';

const DERIVATION_PATH = "m/44'/195'/0'/0/0";
/** Contracts expect the recovery id as 27 or 28. */
const RECOVERY_OFFSET = 27;

function derivePrivateKey(tonSecretKey: Uint8Array) {
  const seed = hmac(sha512, tonSecretKey.subarray(0, 32), utf8.decode('BIP32'));
  const { privateKey } = HDKey.fromMasterSeed(seed).derive(DERIVATION_PATH);
  if (!privateKey) {
    throw new Error('No Tron key could be derived');
  }
  return privateKey;
}

/** The Tron private key that belongs to a TON secret key, in hex. */
export const tonPKToTronPK = (tonSecretKey: Uint8Array) => hex.encode(derivePrivateKey(tonSecretKey));

export function createTronOwnerAddress(tonSecretKey: Uint8Array) {
  const point = secp256k1.getPublicKey(derivePrivateKey(tonSecretKey), false).subarray(1);
  return TronAddress.hexToBase58(`0x${hex.encode(keccak_256(point).subarray(-20))}`);
}

/** Signs the hash as it is, with the Tron key: "0x", then r, s and the recovery byte. */
export function signHash(hash: string, tonSecretKey: Uint8Array) {
  const [recovery, ...signature] = secp256k1.sign(hex.decode(hash.slice(2)), derivePrivateKey(tonSecretKey), {
    prehash: false,
    format: 'recovered',
  });
  return `0x${hex.encode(Uint8Array.of(...signature, recovery + RECOVERY_OFFSET))}`;
}
