import { Catalogue, type TextValues } from './catalogue';
import { detectLocale, SupportedLocales, translations } from './locales';
import { pluralizeForRussian } from './pluralizeForRussian';
import type { TranslationKey } from './TranslationKey';
import { useSelectedLanguageStore } from './useSelectedLanguageStore';

export const i18n = new Catalogue(translations, 'en');
i18n.pluralRules.ru = pluralizeForRussian;
i18n.locale = detectLocale(SupportedLocales, 'en');

async function restoreChosenLanguage() {
  await useSelectedLanguageStore.persist.rehydrate();
  const { selectedLanguage } = useSelectedLanguageStore.getState();
  if (selectedLanguage !== 'system') {
    i18n.locale = selectedLanguage;
  }
}
restoreChosenLanguage();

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
