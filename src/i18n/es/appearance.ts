import type { appearance as english } from '../en/appearance';
import type { Translation } from '../Translation';

export const appearance: Translation<typeof english> = {
  appearance_accent_name: {
    andromeda: 'Andrómeda',
    arctic: 'Ártico',
    azure: 'Azure',
    coral: 'Coral',
    cosmos: 'Cosmos',
    default: 'Verdane',
    flamingo: 'Flamenco',
    fluid: 'Fluido',
    galaxy: 'Galaxia',
    iris: 'Iris',
    marine: 'Marino',
    ocean: 'Océano',
    sky: 'Cielo',
  },
  appearance_confirm: 'Aplicar',
  appearance_description:
    'Elige para tu\u00a0billetera\u00a0un color. Cada TON Diamond que tengas añade el suyo.',
  appearance_title: 'Apariencia',
  settings_theme_names: {
    blue: 'Azul profundo',
    dark: 'Oscura',
    light: 'Claro',
    system: 'Sistema',
  },
};
