/*
 * Supplies the Turkish wording for choosing the app's accent colour and theme.
 */
import type { appearance as english } from '../en/appearance';
import type { Translation } from '../Translation';

/**
 * Accent and theme keys such as `arctic` or `dark` are identifiers and stay in English; just the
 * values are translated. Names like Azure and Flamingo are deliberately usable unchanged as
 * labels.
 */
export const appearance: Translation<typeof english> = {
  appearance_accent_name: {
    andromeda: 'Andromeda',
    arctic: 'Arktik',
    azure: 'Azure',
    coral: 'Mercan',
    cosmos: 'Kosmos',
    default: 'Verdane',
    flamingo: 'Flamingo',
    fluid: 'Akışkan',
    galaxy: 'Galaksi',
    iris: 'İris',
    marine: 'Deniz',
    ocean: 'Okyanus',
    sky: 'Gökyüzü',
  },
  appearance_confirm: 'Uygula',
  appearance_description: 'Cüzdanınızın rengini seçin. Sahip olduğunuz her TON Diamond kendi rengini ekler.',
  appearance_title: 'Görünüm',
  settings_theme_names: {
    blue: 'Koyu Mavi',
    dark: 'Koyu',
    light: 'Açık',
    system: 'Sistem',
  },
};
