/*
 * Covers lookup, fallback, plural choice and insertion with small tables whose shapes disagree on
 * purpose. A helper builds a new catalogue for each case, so no locale or rule leaks from one to
 * the next.
 */
import { Catalogue } from './catalogue';
import { pluralizeForRussian } from './pluralizeForRussian';

const tables = {
  en: {
    hello: 'Hello, %{name}!',
    progress: 'Downloading… {{progress}}%',
    days: 'in %{count} days',
    tokens: { one: '%{count} token', other: '%{count} tokens' },
    fee: 'Fee',
    menu: { title: 'Menu' },
  },
  ru: {
    days: { one: '%{count} день', few: '%{count} дня', many: '%{count} дней', other: '%{count} дня' },
    fee: { label: 'Комиссия' },
    menu: 'Меню',
  },
  uk: { days: { one: '%{count} день', few: '%{count} дні', other: '%{count} днів' } },
};

function translate(locale: string, key: string, values?: Record<string, string | number | undefined>) {
  const catalogue = new Catalogue(tables, 'en');
  // Only Russian gets its own rule. Ukrainian stays on the default one, so a count of 2 asks for
  // "other" and gives "2 днів", although its table has a "few" form.
  catalogue.pluralRules.ru = pluralizeForRussian;
  catalogue.locale = locale;
  return catalogue.translate(key, values);
}

// The placeholder-like value must come out untouched: replacement is a single pass with a
// callback, so inserted text is not scanned again and "$&" has no special meaning.
test.each([
  ['a name in percent form', 'hello', { name: 'Ann' }, 'Hello, Ann!'],
  ['a number in brace form', 'progress', { progress: 42 }, 'Downloading… 42%'],
  [
    'a value that looks like a placeholder',
    'hello',
    { name: '%{name} {{name}} $&' },
    'Hello, %{name} {{name}} $&!',
  ],
  ['a missing value', 'hello', { name: undefined }, 'Hello, !'],
  ['a count of a plain text', 'days', { count: 1 }, 'in 1 days'],
])('inserts %s', (_case, key, values, text) => {
  expect(translate('en', key, values)).toBe(text);
});

// The rule follows the current locale even for a fallback text. Russian 5 asks for "many", which
// the English object lacks, so the appended "other" gives "5 tokens".
test.each([
  ['en', 'tokens', 0, '0 tokens'],
  ['en', 'tokens', 1, '1 token'],
  ['en', 'tokens', 21, '21 tokens'],
  ['uk', 'days', 2, '2 днів'],
  ['ru', 'days', 2, '2 дня'],
  ['ru', 'days', 5, '5 дней'],
  // English texts under the Russian rule, which asks for forms that English lacks.
  ['ru', 'tokens', 21, '21 token'],
  ['ru', 'tokens', 5, '5 tokens'],
])('in %s, %s of %d is "%s"', (locale, key, count, text) => {
  expect(translate(locale, key, { count })).toBe(text);
});

// Each case makes the first lookup yield undefined. "fee" is an object and no count is given;
// "menu.title" stops at the string "Меню"; "constructor" is inherited, not an own key, so the key
// itself comes back.
test.each([
  ['a key that the language lacks', 'ru', 'hello', 'Hello, Ann!'],
  ['a language without a table', 'fa', 'hello', 'Hello, Ann!'],
  ['a namespace where English has a text', 'ru', 'fee', 'Fee'],
  ['a text where English has a namespace', 'ru', 'menu.title', 'Menu'],
  ['a key of every object', 'ru', 'constructor.name', 'constructor.name'],
])('falls back for %s', (_case, locale, key, text) => {
  expect(translate(locale, key, { name: 'Ann' })).toBe(text);
});

// The sign and the fraction matter: 1 is "one", but -1 and 1.5 are "other", while -10 is still
// "many".
test.each([
  ['one', [1, 21, 101]],
  ['few', [2, 3, 4, 22]],
  ['many', [0, 5, 11, 12, 14, 25, 111, -10]],
  ['other', [1.5, 21.5, -1, -11]],
])('Russian has "%s" for %j', (category, counts) => {
  const catalogue = new Catalogue({}, 'en');
  expect(counts.map((count) => pluralizeForRussian(catalogue, count))).toEqual(counts.map(() => [category]));
});
