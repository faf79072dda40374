import { getLocale, t } from '@/i18n/translator';
import { device } from '@/platform/system/device';
import { ALL_COUNTRIES, AUTO_COUNTRY, NO_KYC } from '@/shared/exchange/fiat-methods';
import { escapeRegExp } from '@/utils/texts/text';
import { countryNames } from './country-names';

export interface CountryEntry {
  code: string;
  name: string;
  flag: string;
}

const REGIONAL_INDICATOR_A = 0x1f1e6;

/** Two letters make a flag, each as the symbol that stands for it. */
const getFlag = (alpha2: string) =>
  String.fromCodePoint(...[...alpha2].map((letter) => REGIONAL_INDICATOR_A + letter.charCodeAt(0) - 65));

/** By name, with the one that is no country last. */
export function getCountries(): CountryEntry[] {
  const isRussian = getLocale() === 'ru';
  const countries = countryNames.map(([code, en, ru]) => ({
    code,
    name: isRussian ? ru : en,
    flag: getFlag(code),
  }));
  countries.sort((one, other) => (one.name < other.name ? -1 : 1));
  return [...countries, { code: NO_KYC, name: t('region_nokyc'), flag: '🏴‍☠️' }];
}

/** What stands above the list: the phone's own country, all of them, and those chosen last. */
export function getLeadingEntries(countries: CountryEntry[], lastUsed: readonly string[]): CountryEntry[] {
  const find = (code: string) => countries.filter((country) => country.code === code);
  const [own = { name: '', flag: '' }] = find(device.region);
  return [
    { ...own, code: AUTO_COUNTRY },
    { code: ALL_COUNTRIES, name: t('all_regions'), flag: '🌍' },
    ...lastUsed.flatMap(find),
  ];
}

/** Finds the beginnings of words. Only blanks part words that aren't in Latin letters. */
export function searchCountries(countries: CountryEntry[], text: string): CountryEntry[] {
  const pattern = new RegExp(`(?:^|\\s|\\b)${escapeRegExp(text)}`, 'i');
  return text ? countries.filter(({ name }) => pattern.test(name)) : countries;
}
