import { detectLocale } from '@/i18n/locales';
import { config } from '@/wallet/config/config';

/** The news channel in the phone's language, whichever language the app is set to. */
export function getNewsUrl(): string {
  const language = detectLocale(['ru', 'en', 'fa'], 'en');
  if (language === 'ru') return config.get('telegram_ru');
  return config.get(language === 'fa' ? 'telegram_farsi' : 'telegram_global');
}
