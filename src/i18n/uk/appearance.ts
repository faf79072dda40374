/*
 * Ukrainian names for the accent colours and themes, with the texts of the screen where an accent
 * is chosen.
 */
import type { appearance as english } from '../en/appearance';
import type { Translation } from '../Translation';

/**
 * Theme names are feminine adjectives, to agree with "тема". The accent `default` bears the app's
 * name, which stays in Latin letters.
 */
export const appearance: Translation<typeof english> = {
  appearance_accent_name: {
    andromeda: 'Андромеда',
    arctic: 'Арктика',
    azure: 'Лазур',
    coral: 'Корал',
    cosmos: 'Космос',
    default: 'Verdane',
    flamingo: 'Фламінго',
    fluid: 'Флюїд',
    galaxy: 'Галактика',
    iris: 'Ірис',
    marine: 'Морська',
    ocean: 'Океан',
    sky: 'Небо',
  },
  appearance_confirm: 'Застосувати',
  appearance_description: 'Виберіть колір свого гаманця. Кожен ваш TON Diamond додає власний.',
  appearance_title: 'Вигляд',
  settings_theme_names: {
    blue: 'Темно-Синя',
    dark: 'Темна',
    light: 'Світла',
    system: 'Системна',
  },
};
