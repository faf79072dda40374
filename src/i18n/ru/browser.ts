/*
 * Supplies the Russian wording for finding apps, searching and managing connected ones. The
 * English section is imported as a type, so it shapes this object and adds nothing at run time.
 */
import type { browser as english } from '../en/browser';
import type { Translation } from '../Translation';

/**
 * Everything sits under one `browser` key because index.ts spreads this object into `ru`: the
 * title is read as ru.browser.title. Translate around %{name} and %{searchEngine}, but keep those
 * tokens exactly, since values are matched to them by name.
 */
export const browser: Translation<typeof english> = {
  browser: {
    about_dapps_caption: 'Подключайте кошелёк к\u00a0приложениям и\u00a0сервисам через\u00a0TON Connect.',
    about_dapps_learn_more: 'Подробнее',
    about_dapps_title: 'Приложения в\u00a0TON',
    actions: {
      copy_link: 'Скопировать ссылку',
      disconnect: 'Отключить',
      mute: 'Выключить уведомления',
      refresh: 'Обновить',
      share: 'Поделиться',
    },
    apps_all: 'Все',
    category_missing: 'Этой категории больше нет',
    connected: 'Подключённые',
    connected_empty_text: 'Находите приложения и\u00a0сервисы в\u00a0браузере Verdane.',
    connected_empty_title: 'Ваши приложения будут\u00a0здесь',
    empty_search: 'Ничего не найдено',
    explore: 'Обзор',
    explore_all: 'Все',
    load_error: 'Страница не загрузилась',
    open_link: 'Открыть ссылку',
    remove_alert: {
      approve_button: 'Отключить',
      title: 'Отключить «%{name}»?',
    },
    search_label: 'Поиск или адрес сайта',
    start_typing: 'Начните вводить название или\u00a0адрес',
    title: 'Браузер',
    try_again: 'Повторить',
    web_search_title: 'Поиск в %{searchEngine}',
  },
};
