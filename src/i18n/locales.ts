import { device } from '@/platform/system/device';
import type { StringTable } from './catalogue';
import { en } from './en';

export const nativeLocaleNames = {
  ru: 'Русский',
  en: 'English',
  tr: 'Türkçe',
  'zh-Hans': '简体中文',
  uz: 'O‘zbekcha',
  id: 'Bahasa Indonesia',
  uk: 'Українська',
  es: 'Español',
};

export type LocaleTag = keyof typeof nativeLocaleNames;

/** Loads a language's table. English is always there, since every other language falls back to it. */
export const translations: Record<LocaleTag, () => Promise<StringTable>> = {
  ru: async () => (await import('./ru')).ru,
  en: async () => en,
  tr: async () => (await import('./tr')).tr,
  'zh-Hans': async () => (await import('./zh-Hans')).zhHans,
  uz: async () => (await import('./uz')).uz,
  id: async () => (await import('./id')).id,
  uk: async () => (await import('./uk')).uk,
  es: async () => (await import('./es')).es,
};

/** In the order of the settings. */
export const SupportedLocales = Object.keys(translations) as LocaleTag[];

const traditionalChinese = /^zh-(hant|tw|hk|mo)/i;

function suits(candidate: string, preferred: string) {
  if (candidate === 'zh-Hans' && traditionalChinese.test(preferred)) {
    return false;
  }
  return candidate.split('-')[0] === preferred.split('-')[0];
}

/** The candidate that suits the device's languages best; region and script may be missing on either side. */
export function detectLocale<Tag extends string>(candidates: readonly Tag[], fallback: Tag) {
  for (const preferred of device.languages) {
    const match =
      candidates.find((candidate) => candidate === preferred) ??
      candidates.find((candidate) => suits(candidate, preferred));
    if (match) {
      return match;
    }
  }
  return fallback;
}
