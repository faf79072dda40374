/** Compares versions of three numbers with dots: "2.10.0" is newer than "2.9.0". */
export function isOlderVersion(version: string, required: string): boolean {
  const parts = version.split('.').map(Number);
  for (const [index, part] of required.split('.').map(Number).entries()) {
    const own = parts[index] ?? 0;
    if (own !== part) return own < part;
  }
  return false;
}
