const CHUNK_LENGTH = 256;

/** The signer app puts the parts of a link together by their order alone. */
export function getChunks(link: string): string[] {
  const chunks: string[] = [];
  for (let start = 0; start < link.length; start += CHUNK_LENGTH) {
    chunks.push(link.slice(start, start + CHUNK_LENGTH));
  }
  return chunks;
}
