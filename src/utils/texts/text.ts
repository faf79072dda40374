export const capitalizeFirstLetter = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

export const toLowerCaseFirstLetter = (text: string) => text.charAt(0).toLowerCase() + text.slice(1);

export const escapeRegExp = (text: string) => text.replace(/[\\^$.*+?()[\]{}|]/g, '\\$&');

/**
 * Cuts a text at every occurrence of the token, in small or capital letters, and puts what `makePiece` gives in
 * its place.
 */
export function replaceString<Piece>(
  text: string,
  token: string,
  makePiece: (match: string, index: number, offset: number) => Piece,
) {
  let offset = 0;
  return text.split(new RegExp(`(${escapeRegExp(token)})`, 'i')).map((part, index) => {
    const start = offset;
    offset += part.length;
    return index % 2 === 1 ? makePiece(part, index, start) : part;
  });
}

/**
 * Characters that nobody sees and that turn the text around them: with one, "12345" is read for "54321". The kit's `Text`
 * draws none.
 */
export const dropDirectionControls = (text: string) =>
  text.replace(/[\u061c\u200e\u200f\u202a-\u202e\u2066-\u2069]/g, '');

/** A name that a stranger chose, as one short line. A few lines of it would push away what stands below. */
export function toShortName(name: string, maxLength = 64): string {
  const letters = [...dropDirectionControls(name).replace(/\s+/g, ' ').trim()];
  return letters.length > maxLength ? `${letters.slice(0, maxLength).join('')}…` : letters.join('');
}
