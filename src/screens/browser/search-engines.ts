/*
 * Suggests web searches for typed text and recognises the results pages of the same engines. Each
 * fetcher asks its engine for completions, puts the typed text first, and turns the titles into
 * addresses. The table of results pages serves both directions: it builds those addresses, and it
 * is what getSearchQuery compares an address with. Replies of an unexpected shape give few or no
 * suggestions, while a failed request rejects to the caller.
 */
import * as v from 'valibot';
import { SearchEngine } from '@/store/browser';
import { config } from '@/wallet/config/config';
import { network } from '@/wallet/network';

export interface WebSearchSuggest {
  url: string;
  title: string;
}

/**
 * The typed text counts too, so at most three other completions remain.
 */
const MAX_SUGGESTS = 4;

/**
 * Functions, so that the config is read at each use and not when the module loads.
 */
const resultPages = {
  [SearchEngine.DuckDuckGo]: () => `${config.get('duckDuckGoUrl')}/`,
  [SearchEngine.Google]: () => `${config.get('googleUrl')}/search`,
};

const getResultsUrl = (engine: SearchEngine, words: string) =>
  `${resultPages[engine]()}?q=${encodeURIComponent(words)}`;

export const createWebSuggest = (engine: SearchEngine, text: string): WebSearchSuggest => ({
  url: getResultsUrl(engine, text),
  title: text,
});

/** The text as typed, then what the engine makes of it. */
const listTitles = (text: string, completions: string[]) =>
  [...new Set([text, ...completions])].slice(0, MAX_SUGGESTS);

const duckDuckGoReply = v.fallback(v.array(v.object({ phrase: v.string() })), []);

export async function fetchDuckDuckGoSuggests(
  text: string,
  signal?: AbortSignal,
): Promise<WebSearchSuggest[]> {
  const query = `kl=wt-wt&q=${encodeURIComponent(text)}`;
  const { data } = await network.get(`${config.get('duckDuckGoSuggestUrl')}/ac/?${query}`, { signal });
  // A reply that is no array gives nothing at all, whereas an array with a malformed entry falls
  // back to an empty one and still leaves the typed text as a suggestion.
  if (!Array.isArray(data)) return [];
  const completions = v.parse(duckDuckGoReply, data).map(({ phrase }) => phrase);
  return listTitles(text, completions).map((title) => createWebSuggest(SearchEngine.DuckDuckGo, title));
}

const googleReply = v.looseTuple([v.unknown(), v.array(v.string())]);

export async function fetchGoogleSuggests(text: string, signal?: AbortSignal): Promise<WebSearchSuggest[]> {
  const query = `q=${encodeURIComponent(text)}&client=firefox`;
  const { data } = await network.get(`${config.get('googleSuggestUrl')}/complete/search?${query}`, {
    signal,
  });
  const { success, output } = v.safeParse(googleReply, data);
  // Unlike a malformed array from the other engine, this drops the typed text as well.
  if (!success) return [];
  // "= 4" is the answer to "2 + 2", and nothing to search for.
  const isAnswer = (title: string) => title.startsWith('= ') && !text.startsWith('=');
  return listTitles(text, output[1]).map((title) => ({
    url: getResultsUrl(SearchEngine.Google, isAnswer(title) ? text : title),
    title,
  }));
}

export const fetchWebSuggests = {
  [SearchEngine.DuckDuckGo]: fetchDuckDuckGoSuggests,
  [SearchEngine.Google]: fetchGoogleSuggests,
};

const withoutWww = (address: string) => address.replace('://www.', '://');

/** What was searched for, when the address is the results page of a search engine. */
export function getSearchQuery(address: string): string | null {
  const [, page = '', query] = /^([^?#]*)(\?[^#]*)?/.exec(address) ?? [];
  // The whole page is compared, so a longer host that merely begins like an engine's doesn't
  // match.
  const isResultsPage = Object.values(resultPages).some((get) => withoutWww(get()) === withoutWww(page));
  // `||` makes null of another page, a missing `q` and an empty one alike.
  return (isResultsPage && new URLSearchParams(query).get('q')) || null;
}
