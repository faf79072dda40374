/*
 * Keeps the chosen search engine across runs, with DuckDuckGo as the default.
 */
import * as v from 'valibot';
import { createPersistedStore } from './createPersistedStore';

/** The values are shown as they are. */
export enum SearchEngine {
  /**
   * The values are also what is stored: after a change to one, saved choices of it would fall back
   * to DuckDuckGo.
   */
  DuckDuckGo = 'DuckDuckGo',
  Google = 'Google',
}

interface BrowserSettings {
  searchEngine: SearchEngine;
  actions: {
    setSearchEngine(searchEngine: SearchEngine): void;
  };
}

export const useBrowserStore = createPersistedStore<BrowserSettings>(
  { key: 'browser', schema: { searchEngine: v.fallback(v.enum(SearchEngine), SearchEngine.DuckDuckGo) } },
  (set) => ({
    searchEngine: SearchEngine.DuckDuckGo,
    actions: { setSearchEngine: (searchEngine) => set({ searchEngine }) },
  }),
);
