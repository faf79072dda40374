import { device } from './device';

/** Rejects if the body breaks off. Not for a HEAD request, whose reply announces a body that never comes. */
export type ReadReplyText = (response: Response) => Promise<string>;

/**
 * Android's client takes a body that broke off for whole, so its length is compared with the announced one. Elsewhere
 * that may be the length of the compressed body.
 */
export const readReplyText: ReadReplyText = async (response) => {
  const text = await response.text();
  const announced = device.os === 'android' ? Number(response.headers.get('Content-Length')) : 0;
  // A character takes at least a byte, so most replies needn't be encoded.
  if (text.length < announced && new TextEncoder().encode(text).length < announced)
    throw new Error('The reply has broken off');
  return text;
};
