const CANDIDATE_LIMIT = 6;
const HINT_LIMIT = 3;

export interface WordSource {
  search(query: string, limit: number): readonly string[];
}

const normalize = (text: string) => text.toLowerCase().replace(/\s/g, '');

/** Candidates that contain the query come first. There are no hints once one of them is typed out. */
export function findHints(source: WordSource, query: string): string[] {
  const rank = (word: string) => (normalize(word).includes(normalize(query)) ? 0 : 1);
  const hints = [...new Set(source.search(query, CANDIDATE_LIMIT))]
    .sort((one, other) => rank(one) - rank(other))
    .slice(0, HINT_LIMIT);
  return hints.includes(query) ? [] : hints;
}
