/*
 * Holds the Uzbek texts for exchanging Notcoin vouchers for tokens.
 */
import type { notcoin as english } from '../en/notcoin';
import type { Translation } from '../Translation';

/**
 * burn_not_available has one string per time unit, not plural forms: the caller picks the unit and
 * passes a count in it, so hours with 2 reads '2 soatdan keyin'. The limit of 4 in count_max is
 * fixed text.
 */
export const notcoin: Translation<typeof english> = {
  notcoin: {
    all: "Barini Verdane Pro'da almashtirish",
    burn_not_available: {
      hours: "Almashish %{count} soatdan keyin mavjud bo'ladi",
      minutes: "Almashish %{count} daqiqadan keyin mavjud bo'ladi",
      seconds: "Almashish %{count} soniyadan keyin mavjud bo'ladi",
    },
    count: 'Vaucherlar',
    count_max: 'Bir martada 4 tagacha',
    exchange: 'Vaucherlarni\nNOTga\u00a0almashtirish',
    exchange_all: "Hammasini almashtirish\nVerdane Pro'da",
    exchange_subtitle: "Vaucherlar butunlay yo'q qilinadi va ular o'rniga Notcoin olasiz.",
    exchange_title: "Vaucherlarni NOT'ga\u00a0almashtirish",
    exchange_to_not: 'NOTga almashtirish',
    name: 'Notcoin',
    not_vouchers: 'NOT vaucherlari',
    open: 'Ochish',
    slogan: 'Telegramda tangani bosing',
    total_amount: 'Siz olasiz',
  },
};
