/*
 * Holds the Uzbek texts for the in-app browser: finding apps, managing connected ones, and
 * searching or opening an address.
 */
import type { browser as english } from '../en/browser';
import type { Translation } from '../Translation';

export const browser: Translation<typeof english> = {
  browser: {
    about_dapps_caption: 'TON Connect yordamida hamyoningizni ilova va xizmatlarga ulang.',
    about_dapps_learn_more: 'Batafsil',
    about_dapps_title: 'TON ilovalari',
    actions: {
      copy_link: 'Havolani nusxalash',
      disconnect: 'Uzish',
      mute: "Bildirishnomalarni o'chirish",
      refresh: 'Yangilash',
      share: 'Ulashish',
    },
    apps_all: 'Hammasi',
    category_missing: "Bu turkum endi yo'q",
    connected: 'Ulangan',
    connected_empty_text: 'Verdane brauzerida ilova va xizmatlarni kashf eting.',
    connected_empty_title: "Ilovalaringiz shu yerda ko'rinadi",
    empty_search: 'Hech narsa topilmadi',
    explore: 'Kashf etish',
    explore_all: 'Hammasi',
    load_error: 'Sahifa yuklanmadi',
    open_link: 'Havolani ochish',
    remove_alert: {
      approve_button: "O'chirish",
      title: '“%{name}”ni olib tashlaysizmi?',
    },
    search_label: 'Qidiring yoki manzil kiriting',
    start_typing: 'Nom yoki\u00a0manzilni yozishni boshlang',
    title: 'Brauzer',
    try_again: 'Qayta urinish',
    web_search_title: '%{searchEngine} qidiruvi',
  },
};
