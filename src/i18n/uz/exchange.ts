/*
 * Holds the Uzbek texts for buying and selling TON through outside providers, including the choice
 * of country.
 */
import type { exchange as english } from '../en/exchange';
import type { Translation } from '../Translation';

/**
 * The inner exchange group holds the refusals, for a bad provider id and for testnet; after the
 * spread in uz/index.ts it is reached as exchange.not_exists, without a second exchange.
 */
export const exchange: Translation<typeof english> = {
  all_regions: 'Barcha hududlar',
  choose_country: {
    auto: 'Avtomatik',
    cancel: 'Bekor qilish',
    empty_placeholder: 'Hech narsa topilmadi',
    search: 'Qidirish',
    title: 'Mamlakatingizni tanlang',
  },
  exchange: {
    not_exists: "Provayder identifikatori noto'g'ri",
    not_on_testnet: "Testnetda TON sotib olib bo'lmaydi",
  },
  exchange_method_dont_show_again: "Boshqa ko'rsatilmasin",
  exchange_method_open_warning: 'Siz Verdane boshqarmaydigan tashqi ilovani ochyapsiz.',
  exchange_modal: {
    buy: 'Sotib olish',
    hide: 'Yashirish',
    sell: 'Sotish',
    show_all: "Hammasini ko'rsatish",
  },
  exchange_other_ways: 'TON sotib olish yoki sotishning boshqa usullari',
  exchange_telegram_bot: 'TELEGRAM BOTI',
  exchange_title: 'TON sotib olish',
  nokyc: 'KYCsiz',
  region_nokyc: 'Neytral suvlar',
};
