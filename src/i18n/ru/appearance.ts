/*
 * Gives the Russian names of accent colours and themes, plus the labels of the screen where they
 * are chosen.
 */
import type { appearance as english } from '../en/appearance';
import type { Translation } from '../Translation';

/**
 * Theme names are feminine adjectives, agreeing with the Russian word for theme, so a new one
 * needs the same ending.
 */
export const appearance: Translation<typeof english> = {
  appearance_accent_name: {
    andromeda: 'Андромеда',
    arctic: 'Арктика',
    azure: 'Лазурь',
    coral: 'Коралл',
    cosmos: 'Космос',
    default: 'Verdane',
    flamingo: 'Фламинго',
    fluid: 'Флюид',
    galaxy: 'Галактика',
    iris: 'Ирис',
    marine: 'Море',
    ocean: 'Океан',
    sky: 'Небо',
  },
  appearance_confirm: 'Применить',
  appearance_description: 'Выберите цвет кошелька. Каждый ваш TON Diamond добавляет свой.',
  appearance_title: 'Оформление',
  settings_theme_names: {
    blue: 'Тёмно-синяя',
    dark: 'Тёмная',
    light: 'Светлая',
    system: 'Системная',
  },
};
