const PICTURES_PATH = '/localnet/pictures/';

/** The chain names pictures of the local network without its address, which differs from run to run. */
export function withPictureAddresses(value: unknown, origin: string): unknown {
  if (typeof value === 'string') return value.startsWith(PICTURES_PATH) ? origin + value : value;
  if (Array.isArray(value)) return value.map((entry) => withPictureAddresses(entry, origin));
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(
    Object.entries(value).map(([name, entry]) => [name, withPictureAddresses(entry, origin)]),
  );
}
