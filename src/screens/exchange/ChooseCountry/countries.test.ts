/*
 * Checks the list of countries, the entries placed above it and the search, against the real names
 * and in both languages.
 */
import { i18n } from '@/i18n/translator';
import { device } from '@/platform/system/device';
import { getCountries, getLeadingEntries, searchCountries } from './countries';

// The locale is shared by the whole module, so a test that sets Russian would otherwise change
// those after it.
afterEach(() => {
  i18n.locale = 'en';
});

const search = (text: string) => searchCountries(getCountries(), text).map(({ code }) => code);

test('every country is listed once, by name, with its flag', () => {
  const countries = getCountries();
  expect(new Set(countries.map(({ code }) => code)).size).toBe(250);
  expect(countries[0]).toEqual({ code: 'AF', name: 'Afghanistan', flag: '🇦🇫' });
  expect(countries.at(-1)?.code).toBe('NOKYC');
});

// "many" sits inside Germany and begins no word. The bracket, the dot and the plus must be taken
// literally: unescaped, "(k" and "+" wouldn't even compile as patterns.
test.each([
  ['GERM', ['DE']],
  ['zealand', ['NZ']],
  ['many', []],
  ['(k', ['CC']],
  ['st. h', ['SH']],
  ['+', []],
])('"%s" finds %j', (text, codes) => {
  expect(search(text)).toEqual(codes);
});

test('in Russian too, the beginning of a later word is found', () => {
  i18n.locale = 'ru';
  expect(search('зеландия')).toEqual(['NZ']);
  expect(search('ландия')).toEqual([]);
});

// The code "gone" matches no country and drops out, while the others keep their order.
test("the phone's country, all of them and the last ones lead the list", () => {
  const entries = getLeadingEntries(getCountries(), ['FR', 'gone', 'NOKYC']);
  expect(entries.map(({ code }) => code)).toEqual(['AUTO', '*', 'FR', 'NOKYC']);
  expect(entries[0].name).toBe(getCountries().find(({ code }) => code === device.region)?.name);
});
