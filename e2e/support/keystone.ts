import {
  CryptoHDKey,
  CryptoKeypath,
  DataType,
  PathComponent,
  TonSignature,
  TonSignRequest,
  URRegistryDecoder,
} from '@keystonehq/bc-ur-registry-ton';
import { Cell } from '@ton/core';
import { getSecureRandomBytes, keyPairFromSeed, sha256_sync, sign } from '@ton/crypto';

const path = [44, 607, 0].map((index) => new PathComponent({ index, hardened: true }));
const fingerprint = Buffer.from('f23f9fd2', 'hex');

function hashMessage(request: TonSignRequest) {
  const message = request.getSignData();
  if (request.getDataType() === DataType.TRANSACTION) return Cell.fromBoc(message)[0].hash();
  return sha256_sync(
    Buffer.concat([Buffer.from([0xff, 0xff]), Buffer.from('ton-connect'), sha256_sync(message)]),
  );
}

/** A Keystone in software. All it hears and says are texts of QR codes. */
export async function createKeystone() {
  const { publicKey, secretKey } = keyPairFromSeed(await getSecureRandomBytes(32));
  const account = new CryptoHDKey({
    isMaster: false,
    key: publicKey,
    name: 'Vault',
    origin: new CryptoKeypath(path, fingerprint),
  });

  return {
    pubkey: publicKey.toString('hex'),
    /** What it shows to be added to a software wallet. */
    accountCodes: account.toUREncoder(40).encodeWhole(),
    /** Takes one code after another, until the request is whole. */
    createReader() {
      const decoder = new URRegistryDecoder();
      return (text: string) => {
        decoder.receivePart(text);
        return decoder.isSuccess() ? TonSignRequest.fromCBOR(decoder.resultUR().cbor) : undefined;
      };
    },
    sign(request: TonSignRequest): string {
      return new TonSignature(sign(hashMessage(request), secretKey)).toUREncoder(200).encodeWhole()[0];
    },
  };
}

export type Keystone = Awaited<ReturnType<typeof createKeystone>>;
