import { placeOf } from '@/tonconnect/connected-apps/records';
import { getDomainFromURL, isValidUrl, withoutQuery } from '@/utils/links/urls';

export enum SearchSuggestSource {
  DIRECT_LINK,
  APP,
}

interface SearchableApp {
  url: string;
  name: string;
  icon?: string;
}

export interface SearchSuggest extends Partial<SearchableApp> {
  url: string;
  source: SearchSuggestSource;
}

const MAX_APPS = 3;

/** "what is ton.org" holds an address, but is a question. */
export const isAddress = (query: string) => isValidUrl(query) && !/\s/.test(query.trim());

/** Several apps may share a page, told apart by what follows it. */
const pageOf = (app: SearchableApp) => placeOf(app) + app.url.slice(withoutQuery(app.url).length);

/** The typed address itself, then the apps whose name or domain begins like the query. */
export function suggestApps(query: string, apps: readonly SearchableApp[]): SearchSuggest[] {
  const text = query.trim();
  const key = text.toLowerCase();
  if (!key) return [];

  const known = new Set<string>();
  const found = apps.flatMap((app) => {
    const name = app.name.toLowerCase();
    const hasDomain = getDomainFromURL(app.url).toLowerCase().startsWith(key);
    if (!hasDomain && !name.split(' ').some((word) => word.startsWith(key))) return [];
    if (known.has(pageOf(app))) return [];
    known.add(pageOf(app));
    return [{ app, score: Number(name.startsWith(key)) + Number(hasDomain) }];
  });
  found.sort((one, other) => other.score - one.score);

  return [
    ...(isAddress(text) ? [{ url: text, source: SearchSuggestSource.DIRECT_LINK }] : []),
    ...found.slice(0, MAX_APPS).map(({ app }) => ({ ...app, source: SearchSuggestSource.APP })),
  ];
}

/** Only the best suggestion is checked: it is what the keyboard opens. */
export const isBlocked = ([top]: readonly SearchSuggest[], blacklist: readonly string[]) =>
  top !== undefined && blacklist.some((url) => getDomainFromURL(url) === getDomainFromURL(top.url));
