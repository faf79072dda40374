/*
 * Names the app's colours and themes in Indonesian, as plain data checked against the English
 * structure.
 */
import type { appearance as english } from '../en/appearance';
import type { Translation } from '../Translation';

/**
 * Only the values are translated; keys such as arctic or dark are identifiers and stay in English,
 * since lookups go through them.
 */
export const appearance: Translation<typeof english> = {
  appearance_accent_name: {
    andromeda: 'Andromeda',
    arctic: 'Arktik',
    azure: 'Biru Langit',
    coral: 'Koral',
    cosmos: 'Kosmos',
    default: 'Verdane',
    flamingo: 'Flamingo',
    fluid: 'Cair',
    galaxy: 'Galaksi',
    iris: 'Iris',
    marine: 'Bahari',
    ocean: 'Samudra',
    sky: 'Langit',
  },
  appearance_confirm: 'Terapkan',
  appearance_description:
    'Pilih warna dompet Anda. Setiap TON Diamond milik Anda menambahkan warnanya sendiri.',
  appearance_title: 'Tampilan',
  settings_theme_names: {
    blue: 'Biru Tua',
    dark: 'Gelap',
    light: 'Terang',
    system: 'Sistem',
  },
};
