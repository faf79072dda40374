/*
 * Builds an X.509 certificate by hand from nested DER values, each a tag, a length and its
 * content. The body is put together first, then signed, then wrapped with its signature, and comes
 * back with its key as TLS options.
 */
import { generateKeyPairSync, randomBytes, sign } from 'node:crypto';
import type { SecureContextOptions } from 'node:tls';

const der = (tag: number, ...parts: Buffer[]): Buffer => {
  const content = Buffer.concat(parts);
  const size = content.length;
  // Short lengths take one byte, longer ones a marker first: 200 becomes 81 c8, and 300 becomes 82
  // 01 2c. Two bytes reach up to 65,535.
  const length = size < 128 ? [size] : size < 256 ? [0x81, size] : [0x82, size >> 8, size & 255];
  return Buffer.concat([Buffer.from([tag, ...length]), content]);
};
const sequence = (...parts: Buffer[]) => der(0x30, ...parts);
const integer = (...bytes: number[]) => der(0x02, Buffer.from(bytes));
const identifier = (hex: string) => der(0x06, Buffer.from(hex, 'hex'));
/**
 * The leading zero says that no bits of the last byte are unused.
 */
const bits = (content: Buffer) => der(0x03, Buffer.from([0]), content);
/**
 * The year keeps two digits and the milliseconds go: 2031-05-06T07:08:09.123Z becomes
 * 310506070809Z.
 */
const time = (date: Date) => {
  const digits = date.toISOString().replace(/\D/g, '');
  return der(0x17, Buffer.from(`${digits.slice(2, 14)}Z`));
};

const ecdsaWithSha256 = sequence(identifier('2a8648ce3d040302'));
const commonName = identifier('550403');
const subjectAlternativeName = identifier('551d11');

const day = 86_400_000;

/** A certificate for this computer that nobody vouches for: good for a month, made anew at every start. */
export function selfSignedCertificate(): SecureContextOptions {
  const { publicKey, privateKey } = generateKeyPairSync('ec', { namedCurve: 'P-256' });
  const name = sequence(der(0x31, sequence(commonName, der(0x0c, Buffer.from('localhost')))));
  const hosts = sequence(der(0x82, Buffer.from('localhost')), der(0x87, Buffer.from([127, 0, 0, 1])));
  // The order of the fields is fixed. The name stands there twice, as issuer and as subject. The 1
  // before the random bytes keeps the serial number positive.
  const certificate = sequence(
    der(0xa0, integer(2)),
    integer(1, ...randomBytes(8)),
    ecdsaWithSha256,
    name,
    sequence(time(new Date(Date.now() - day)), time(new Date(Date.now() + 30 * day))),
    name,
    publicKey.export({ type: 'spki', format: 'der' }),
    der(0xa3, sequence(sequence(subjectAlternativeName, der(0x04, hosts)))),
  );
  const signature = sign('sha256', certificate, privateKey);
  const signed = sequence(certificate, ecdsaWithSha256, bits(signature));
  return {
    key: privateKey.export({ type: 'pkcs8', format: 'pem' }),
    cert: `-----BEGIN CERTIFICATE-----\n${signed.toString('base64')}\n-----END CERTIFICATE-----\n`,
  };
}
