import { useEffect, useState } from 'react';
import { type SearchEngine, useBrowserStore } from '@/store/browser';
import { createWebSuggest, fetchWebSuggests, type WebSearchSuggest } from '../search-engines';

const none: WebSearchSuggest[] = [];

/**
 * What the user's search engine suggests, after the text as typed. The last answer's completions stay while the next
 * one is on its way.
 */
export function useWebSearchSuggests(query: string): WebSearchSuggest[] {
  const engine: SearchEngine = useBrowserStore(({ searchEngine }) => searchEngine);
  const text = query.trim();
  const [suggests, setSuggests] = useState(none);

  useEffect(() => {
    if (!text) return setSuggests(none);
    const request = new AbortController();
    fetchWebSuggests[engine](text, request.signal)
      .catch(() => none)
      .then((answer) => request.signal.aborted || setSuggests(answer));
    return () => request.abort();
  }, [text, engine]);

  if (!text || suggests.length === 0) return none;
  const completions = suggests.slice(1).filter(({ title }) => title !== text);
  return [createWebSuggest(engine, text), ...completions];
}
