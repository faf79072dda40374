import { Catalogue, type TextValues } from './catalogue';
import { pluralizeForRussian } from './plurals';

export const i18n = new Catalogue({}, 'en');
i18n.pluralRules.ru = pluralizeForRussian;

let latest: { key: string; values?: TextValues; locale: string; text: string } | undefined;

/** The text for a key in the current language. */
export function t(key: string, values?: TextValues) {
  const { locale } = i18n;
  if (latest?.key !== key || latest.values !== values || latest.locale !== locale) {
    latest = { key, values, locale, text: i18n.translate(key, values) };
  }
  return latest.text;
}

export function getLocale() {
  return i18n.locale;
}
