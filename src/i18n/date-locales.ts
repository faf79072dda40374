import type { Locale } from 'date-fns';
import { enUS } from 'date-fns/locale/en-US';

/** Required on use: a locale builds its tables when it loads, and one at most is ever needed. */
const locales: Partial<Record<string, () => Locale>> = {
  ru: () => require('date-fns/locale/ru').ru,
  tr: () => require('date-fns/locale/tr').tr,
  'zh-Hans': () => require('date-fns/locale/zh-CN').zhCN,
  uz: () => require('date-fns/locale/uz').uz,
  uk: () => require('date-fns/locale/uk').uk,
  id: () => require('date-fns/locale/id').id,
  es: () => require('date-fns/locale/es').es,
};

/** The date-fns locale of one of the app's languages, English if it has none. */
export const findDateLocale = (language: string): Locale => locales[language]?.() ?? enUS;
