/*
 * Ukrainian texts for exchanging vouchers for Notcoin.
 */
import type { notcoin as english } from '../en/notcoin';
import type { Translation } from '../Translation';

/**
 * The waiting times are single strings here, while Russian has plural forms for them, and the test
 * expects that difference. The line breaks split the labels in two; `all` is the one-line twin of
 * `exchange_all`.
 */
export const notcoin: Translation<typeof english> = {
  notcoin: {
    all: 'Обміняти все у Verdane Pro',
    burn_not_available: {
      hours: 'Обмін буде доступний через %{count} годин',
      minutes: 'Обмін буде доступний через %{count} хвилину',
      seconds: 'Обмін буде доступний через %{count} секунд',
    },
    count: 'Ваучери',
    count_max: 'Не більше 4 за один обмін',
    exchange: 'Обміняти\nваучери на NOT',
    exchange_all: 'Обміняти все\nу Verdane Pro',
    exchange_subtitle: 'Ваучери спалюються, а ви отримуєте за них Notcoin.',
    exchange_title: 'Обмін ваучерів на NOT',
    exchange_to_not: 'Обміняти на NOT',
    name: 'Некоїн',
    not_vouchers: 'Ваучери NOT',
    open: 'Відкрити',
    slogan: 'Тапайте монету в Telegram',
    total_amount: 'Ви отримаєте',
  },
};
