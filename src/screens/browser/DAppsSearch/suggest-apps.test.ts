/*
 * Pins down which apps a query finds, in what order, and when the best suggestion is blocked. The
 * table runs against one shared list whose order matters: it settles ties, and which of two
 * entries for the same page is kept.
 */
import { isBlocked, SearchSuggestSource, suggestApps } from './suggest-apps';

const app = (name: string, url: string) => ({ name, url });

const apps = [
  app('Night Chess', 'https://chess.test'),
  app('Chart Desk', 'https://desk.test'),
  app('Cherry', 'https://cherry.test'),
  app('Cherry from the catalogue', 'https://cherry.test'),
  app('Old Cheese', 'https://dairy.test'),
  app('Wish', 'https://wish.test'),
  app('Mill', 'https://games.test/?app=mill'),
  app('Mill again', 'https://www.games.test?app=mill'),
  app('Mikado', 'https://games.test/?app=mikado'),
  app('Mine', 'https://games.test/#mine'),
];
/**
 * A typed address has no name, so it appears in the expected lists as its URL.
 */
const suggest = (query: string) => suggestApps(query, apps).map(({ name, url }) => name ?? url);

// For 'ch', Cherry scores 2 by name and domain. Night Chess (domain) and Chart Desk (name) score 1
// each and keep their order. Old Cheese matches only by a later word, scores 0 and falls to the
// limit of three.
test.each([
  [
    'a name and a domain come before either, and either before a later word',
    'ch',
    ['Cherry', 'Night Chess', 'Chart Desk'],
  ],
  ['letters inside a word find nothing', 'ish', []],
  ['an address stands first', ' Cherry.test ', ['Cherry.test', 'Cherry']],
  ['a question that names an address is none', 'what is cherry.test', []],
  ['an app is found by its other name too', 'catalogue', ['Cherry from the catalogue']],
  ['apps that share a page are told apart by what follows it', 'mi', ['Mill', 'Mikado', 'Mine']],
  ['blanks find nothing', '  ', []],
])('%s', (_rule, query, expected) => {
  expect(suggest(query)).toEqual(expected);
});

test('a blacklisted domain blocks as the best suggestion only', () => {
  const source = SearchSuggestSource.APP;
  const [bad, good] = [
    { url: 'https://bad.test/app', source },
    { url: 'https://www.bad.test', source },
  ];
  // The same two suggestions give opposite answers when swapped, since only the first is compared.
  expect(isBlocked([bad, good], ['https://bad.test'])).toBe(true);
  expect(isBlocked([good, bad], ['https://bad.test'])).toBe(false);
  expect(isBlocked([], ['https://bad.test'])).toBe(false);
});
