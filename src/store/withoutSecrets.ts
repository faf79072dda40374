const MASK = '[hidden]';
const SECRET_FIELD =
  /mnemonic|phrase|^words$|^pin$|passcode|password|private_?key|secret|seed|proof_?token|^token$|authorization/i;
/** Twelve words or more that could all be from the word list: plain, quoted, numbered or URL-encoded. */
const PHRASE = /\b(?:[a-z]{3,8}(?:[\s,+"'\\]|%20|\b\d\d?[.)])+){11,}[a-z]{3,8}\b/gi;
/** Errors quote what a link or a server sent, and the log shares its storage with the wallets. */
const MAX_TEXT_LENGTH = 4000;

/** Masks first, so that the cut leaves no part of a phrase that is too short to be recognised. */
export const withoutPhrases = (text: string) =>
  text
    .slice(0, 2 * MAX_TEXT_LENGTH)
    .replace(PHRASE, MASK)
    .slice(0, MAX_TEXT_LENGTH);

function isWordList(value: unknown) {
  return Array.isArray(value) && withoutPhrases(value.map(String).join(' ')) === MASK;
}

/** `this` holds the value as it was before its `toJSON`. */
function mask(this: Record<string, unknown>, field: string, value: unknown) {
  const original = this[field];
  if (SECRET_FIELD.test(field) || original instanceof Uint8Array || isWordList(value)) return MASK;
  if (original instanceof Error || typeof original === 'bigint') return withoutPhrases(String(original));
  return typeof value === 'string' ? withoutPhrases(value) : value;
}

/** A JSON copy for the log and for inspection: errors as text; phrases, passcodes and keys masked; long texts cut. */
export function withoutSecrets(value: unknown): unknown {
  try {
    return JSON.parse(JSON.stringify(value, mask) ?? 'null');
  } catch {
    return '[not serializable]';
  }
}
