import {
  CryptoHDKey,
  DataType,
  extend,
  TonSignature,
  TonSignRequest,
  URRegistryDecoder,
} from '@keystonehq/bc-ur-registry-ton';
import * as v from 'valibot';
import { APP_NAME } from '@/utils/release';
import type { WalletConfig } from '@/wallet/model/wallet-config';
import type { KeystoneMessageType } from '@/wallet/signer/SignerManager';

/** What a Keystone says or hears: one QR code, or several that show in turns. */
export interface UniformResource {
  type: string;
  cbor: Buffer;
}

const PART = /^ur:[a-z\d-]+\/(\d+-\d{1,3}\/)?([a-z]+)$/i;

/** Throws for what would fill the memory: the decoder trusts the lengths and the number of parts that a code claims. */
function assertHarmless(part: string) {
  const [, place, body] = PART.exec(part) ?? [];
  if (!body) throw new Error('Not a part of a resource');
  if (place) extend.decodeToDataItem(URRegistryDecoder.decode(`ur:bytes/${body}`).cbor);
}

/** Joins parts in whatever order the camera catches them. Of a broken one nothing is kept, and the answer is null. */
export function createPartReader() {
  let decoder = new URRegistryDecoder();

  function take(part: string): UniformResource | 'incomplete' {
    assertHarmless(part);
    if (!decoder.receivePart(part)) {
      // The device shows another resource now.
      decoder = new URRegistryDecoder();
      decoder.receivePart(part);
    }
    if (decoder.isError()) throw new Error(decoder.resultError());
    return decoder.isSuccess() ? decoder.resultUR() : 'incomplete';
  }

  return (part: string): UniformResource | 'incomplete' | null => {
    try {
      const resource = take(part);
      if (resource !== 'incomplete') decoder = new URRegistryDecoder();
      return resource;
    } catch {
      decoder = new URRegistryDecoder();
      return null;
    }
  };
}

const hex = (length: number) =>
  v.pipe(
    v.instance(Uint8Array),
    v.length(length),
    v.transform((bytes) => Buffer.from(bytes).toString('hex')),
  );

const PATH = /^m(\/\d+'?)+$/;

const accountSchema = v.object({
  publicKey: hex(32),
  name: v.optional(v.string()),
  keystone: v.optional(v.object({ xfp: hex(4), path: v.pipe(v.string(), v.regex(PATH)) })),
});

/** The account of a "crypto-hdkey". */
export function readAccount({ cbor }: UniformResource) {
  const key = CryptoHDKey.fromCBOR(cbor);
  const origin = key.getOrigin();
  return v.parse(accountSchema, {
    publicKey: key.getKey(),
    name: key.getName(),
    keystone: origin?.getPath()
      ? { xfp: origin.getSourceFingerprint(), path: `m/${origin.getPath()}` }
      : undefined,
  });
}

const ORIGIN = `${APP_NAME} Mobile`;
const MAX_FRAGMENT_BYTES = 200;

interface SignRequest {
  message: Buffer;
  messageType: KeystoneMessageType;
  address: string;
  keystone: WalletConfig['keystone'];
}

/** A "ton-sign-request", in as many parts as it needs. */
export function encodeSignRequest({ message, messageType, address, keystone }: SignRequest): string[] {
  const dataType = messageType === 'transaction' ? DataType.TRANSACTION : DataType.SIGN_PROOF;
  // A path that can't be read would keep the whole request from being shown.
  const { xfp, path } = keystone && PATH.test(keystone.path) ? keystone : {};
  return TonSignRequest.constructTonRequest(message, dataType, address, undefined, ORIGIN, xfp, path)
    .toUREncoder(MAX_FRAGMENT_BYTES)
    .encodeWhole();
}

/** The signature of a "ton-signature", in hex. */
export const readSignature = ({ cbor }: UniformResource) =>
  TonSignature.fromCBOR(cbor).getSignature().toString('hex');
