/** A word that the backup check asks for; `index` counts from 0. */
export interface CheckWord {
  word: string;
  index: number;
}

const CHECKED_WORDS = 3;

/** Three distinct positions in a phrase of that length. */
function getRandIndexes(length: number): Set<number> {
  const indexes = new Set<number>();
  while (indexes.size < Math.min(CHECKED_WORDS, length)) indexes.add(Math.floor(Math.random() * length));
  return indexes;
}

/** In the order of the phrase. */
export function drawCheckWords(phrase: readonly string[]): CheckWord[] {
  const indexes = getRandIndexes(phrase.length);
  return phrase.map((word, index) => ({ word, index })).filter(({ index }) => indexes.has(index));
}

export const isRightWord = (typed: string | undefined, { word }: CheckWord) => typed?.trim() === word;
