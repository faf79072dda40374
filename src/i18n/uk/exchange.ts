/*
 * Ukrainian texts for buying and selling TON through outside services, with the choice of a
 * country.
 */
import type { exchange as english } from '../en/exchange';
import type { Translation } from '../Translation';

/**
 * These top-level keys are spread into the whole Ukrainian table. The name of this constant is no
 * part of a key: `exchange.not_exists` gets its first half from the group inside.
 */
export const exchange: Translation<typeof english> = {
  all_regions: 'Усі регіони',
  choose_country: {
    auto: 'Автоматично',
    cancel: 'Скасувати',
    empty_placeholder: 'Нічого не знайдено',
    search: 'Пошук',
    title: 'Виберіть свою країну',
  },
  exchange: {
    not_exists: 'Неправильний ID сервісу обміну',
    not_on_testnet: 'У testnet не можна купити TON',
  },
  exchange_method_dont_show_again: 'Більше не показувати',
  exchange_method_open_warning: 'Ви відкриваєте зовнішній застосунок, яким Verdane не керує.',
  exchange_modal: {
    buy: 'Купити',
    hide: 'Приховати',
    sell: 'Продати',
    show_all: 'Показати всі',
  },
  exchange_other_ways: 'Інші способи купити або продати TON',
  exchange_telegram_bot: 'TELEGRAM БОТ',
  exchange_title: 'Купити TON',
  nokyc: 'без KYC',
  region_nokyc: 'Нейтральні води',
};
