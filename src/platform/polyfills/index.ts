import { Buffer } from 'buffer';

// The TON libraries expect a global Buffer while their modules load, so this module comes before every other.
globalThis.Buffer ??= Buffer;
