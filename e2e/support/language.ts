/*
 * Turns the app's own translation tables into a lookup, so that a story can search the screen for
 * the texts of a given language.
 */
import { Catalogue } from '../../src/i18n/catalogue';
import { en } from '../../src/i18n/en';
import { es } from '../../src/i18n/es';
import { id } from '../../src/i18n/id';
import { ru } from '../../src/i18n/ru';
import type { TranslationKey } from '../../src/i18n/TranslationKey';
import { tr } from '../../src/i18n/tr';
import { uk } from '../../src/i18n/uk';
import { uz } from '../../src/i18n/uz';
import { zhHans } from '../../src/i18n/zh-Hans';

const tables = { ru, en, tr, 'zh-Hans': zhHans, uz, id, uk, es };

export type Language = keyof typeof tables;
export const languages = Object.keys(tables) as Language[];

/** The app's texts in that language, as a story finds them on the screen. */
export function speak(language: Language) {
  // For 'en' the second key repeats the first, so the catalogue gets one table instead of two.
  const catalogue = new Catalogue({ en, [language]: tables[language] }, 'en', language);
  return (key: TranslationKey) => catalogue.translate(key).trim();
}
