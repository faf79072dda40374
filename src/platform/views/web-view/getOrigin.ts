/** Scheme, host and port; null for an address without them, such as "about:blank". */
export function getOrigin(url: string): string | null {
  try {
    const { origin } = new URL(url);
    return origin === 'null' ? null : origin;
  } catch {
    return null;
  }
}
