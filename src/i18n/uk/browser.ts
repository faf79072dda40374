/*
 * Ukrainian texts of the built-in browser: search, the lists of connected and available apps, and
 * the menu of an open page.
 */
import type { browser as english } from '../en/browser';
import type { Translation } from '../Translation';

/**
 * `%{name}` and `%{searchEngine}` are filled in at run time and must keep their English names,
 * while the words around them may move. The no-break space in `start_typing` keeps the last two
 * words on one line.
 */
export const browser: Translation<typeof english> = {
  browser: {
    about_dapps_caption: 'Підключайте свій гаманець до застосунків і сервісів через TON Connect.',
    about_dapps_learn_more: 'Докладніше',
    about_dapps_title: 'Застосунки в TON',
    actions: {
      copy_link: 'Копіювати посилання',
      disconnect: 'Відключити',
      mute: 'Вимкнути сповіщення',
      refresh: 'Оновити',
      share: 'Поділитися',
    },
    apps_all: 'Усі',
    category_missing: 'Цієї категорії більше немає',
    connected: 'Підключені',
    connected_empty_text: 'Відкривайте застосунки та сервіси в браузері Verdane.',
    connected_empty_title: "Ваші застосунки з'являться тут",
    empty_search: 'Нічого не знайдено',
    explore: 'Огляд',
    explore_all: 'Усі',
    load_error: 'Сторінка не завантажилася',
    open_link: 'Відкрити посилання',
    remove_alert: {
      approve_button: 'Видалити',
      title: 'Видалити «%{name}»?',
    },
    search_label: 'Пошук або адреса',
    start_typing: 'Почніть вводити назву або\u00a0адресу',
    title: 'Браузер',
    try_again: 'Спробувати ще раз',
    web_search_title: 'Пошук у %{searchEngine}',
  },
};
