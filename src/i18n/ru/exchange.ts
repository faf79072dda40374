/*
 * Supplies the Russian wording for buying and selling TON through outside services, including
 * country choice and the warning shown before leaving the app.
 */
import type { exchange as english } from '../en/exchange';
import type { Translation } from '../Translation';

/**
 * The nested `exchange` key holds error texts, while the flat exchange_ keys are labels and
 * notices. After the spread in index.ts they read as ru.exchange.not_exists and ru.exchange_title.
 */
export const exchange: Translation<typeof english> = {
  all_regions: 'Все регионы',
  choose_country: {
    auto: 'Автоматически',
    cancel: 'Отмена',
    empty_placeholder: 'Ничего не найдено',
    search: 'Поиск',
    title: 'Выберите страну',
  },
  exchange: {
    not_exists: 'Неверный ID обменника',
    not_on_testnet: 'В\u00a0сети Testnet нельзя купить TON',
  },
  exchange_method_dont_show_again: 'Больше не показывать',
  exchange_method_open_warning: 'Вы открываете стороннее приложение, которым Verdane не\u00a0управляет.',
  exchange_modal: {
    buy: 'Купить',
    hide: 'Скрыть',
    sell: 'Продать',
    show_all: 'Показать все',
  },
  exchange_other_ways: 'Другие способы купить или\u00a0продать TON',
  exchange_telegram_bot: 'TELEGRAM-БОТ',
  exchange_title: 'Купить TON',
  nokyc: 'без KYC',
  region_nokyc: 'Нейтральные воды',
};
