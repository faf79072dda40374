import { hmac } from '@noble/hashes/hmac.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { base64urlnopad } from '@scure/base';
import { Buffer } from 'buffer';
import { ns } from '@/utils/appearance/scaling';
import { config } from '@/wallet/config/config';

const urlSafeBase64 = (data: string | Uint8Array) => base64urlnopad.encode(Buffer.from(data));

/**
 * The signed address at which the image proxy serves a picture, resized to fill the box. Empty while no proxy is
 * configured: the plain address would tell a stranger's server who is looking.
 */
export function proxyMedia(url: string, width = 300, height = 300) {
  const endpoint = config.get('cachedMediaEndpoint');
  const key = config.get('cachedMediaKey');
  const salt = config.get('cachedMediaSalt');
  if (!endpoint || !key || !salt) return '';

  const path = `/rs:fill:${Math.round(ns(width))}:${Math.round(ns(height))}:1/g:no/${urlSafeBase64(url)}.png`;
  const message = Buffer.concat([Buffer.from(salt, 'hex'), Buffer.from(path)]);
  return `${endpoint}/${urlSafeBase64(hmac(sha256, Buffer.from(key, 'hex'), message))}${path}`;
}
