import { Buffer } from 'buffer';
import { getRandomValues, randomUUID } from 'expo-crypto';

// The TON libraries expect a global Buffer while their modules load, so this module comes before every other.
globalThis.Buffer ??= Buffer;

// Phones have no crypto object, where libraries that make keys look for the system's random numbers.
if (!globalThis.crypto) {
  Object.assign(globalThis, { crypto: { getRandomValues, randomUUID } });
}
