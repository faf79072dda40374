import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { toASCII } from 'punycode/';

const addressLike = /[-\w@:%.+~#=]{1,256}\.[a-z\d()]{1,6}\b/i;
const hostLike = /[a-z\d][a-z\d-]{1,61}[a-z\d](?:\.[a-z]{2,})+/i;

/** Whether a text holds something shaped like a web address, with or without a scheme. */
export const isValidUrl = (text: string) => addressLike.test(text) || hostLike.test(text);

/**
 * The host of a full or partial address, empty when it has none. Always in the ASCII form that names are registered
 * in, so that no letter passes for another: a phone's own `URL` leaves them as typed. "example.com." is "example.com".
 */
export function getDomainFromURL(address: string) {
  try {
    const { hostname } = new URL(/^\w+:/.test(address) ? address : `http://${address}`);
    const isAscii = /^[\0-\x7f]*$/.test(hostname);
    const host = isAscii ? hostname : new URL(`http://${toAsciiHost(hostname)}`).hostname;
    return host.replace(/\.+$/, '');
  } catch {
    return '';
  }
}

function toAsciiHost(host: string) {
  const withoutInvisible = host.replace(/\p{Default_Ignorable_Code_Point}/gu, '');
  return toASCII(withoutInvisible.normalize('NFKC').toLowerCase());
}

export const getFixedLastSlashUrl = (address: string) => address.replace(/\/$/, '');

export const withoutQuery = (address: string) => address.split(/[?#]/, 1)[0];

/** The key under which a connected app is stored: another rule would lose the connections that users have. */
export function generateAppHashFromUrl(address: string) {
  return bytesToHex(sha256(utf8ToBytes(getFixedLastSlashUrl(withoutQuery(address)))));
}
