const OWN_PATH = '/localnet/';

/** The chain names pictures and pages of the local network without its address, which differs from run to run. */
export function withOwnAddresses(value: unknown, origin: string): unknown {
  if (typeof value === 'string') return value.startsWith(OWN_PATH) ? origin + value : value;
  if (Array.isArray(value)) return value.map((entry) => withOwnAddresses(entry, origin));
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(
    Object.entries(value).map(([name, entry]) => [name, withOwnAddresses(entry, origin)]),
  );
}
