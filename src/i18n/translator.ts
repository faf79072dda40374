import { Catalogue, type TextValues } from './catalogue';
import { en } from './en';
import { detectLocale, SupportedLocales, translations } from './locales';
import { pluralizeForRussian } from './pluralizeForRussian';
import type { TranslationKey } from './TranslationKey';
import { useSelectedLanguageStore } from './useSelectedLanguageStore';

export const i18n = new Catalogue({ en }, 'en');
i18n.pluralRules.ru = pluralizeForRussian;
// Requests of the start already name the device's language, while the texts are English until its table is loaded.
i18n.locale = detectLocale(SupportedLocales, 'en');

/** Loads the table of the language to start in: the given one, else the user's choice, else the device's. */
export async function loadLanguage(override: string | null): Promise<void> {
  await useSelectedLanguageStore.persist.rehydrate();
  const { selectedLanguage } = useSelectedLanguageStore.getState();
  const locale = override || (selectedLanguage === 'system' ? i18n.locale : selectedLanguage);
  const tag = SupportedLocales.find((supported) => supported === locale);
  try {
    if (tag) i18n.tables[tag] = await translations[tag]();
    i18n.locale = locale;
  } catch {
    i18n.locale = 'en';
  }
}

let latest: { key: string; values?: TextValues; locale: string; text: string } | undefined;

/** The text for a key in the current language. */
export function t(key: TranslationKey, values?: TextValues) {
  const { locale } = i18n;
  if (latest?.key !== key || latest.values !== values || latest.locale !== locale) {
    latest = { key, values, locale, text: i18n.translate(key, values) };
  }
  return latest.text;
}

/** The language's code. Its twin in `./dates` gives a date-fns locale. */
export function getLocale() {
  return i18n.locale;
}
