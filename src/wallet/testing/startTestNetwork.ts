import { type Options, startLocalnet } from '../../../localnet/server';

declare const originalfetch: typeof fetch;

/** A local network that the code under test reaches by its own requests; the caller closes it. */
export function startTestNetwork(options: Partial<Options> = {}) {
  // Expo puts a phone's fetch in its place, which sends nothing in a test.
  globalThis.fetch = originalfetch;
  return startLocalnet({ port: 0, welcome: false, quiet: true, ...options });
}
