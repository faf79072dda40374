/*
 * Gives the Uzbek names of accent colours and themes, with the texts for choosing them.
 */
import type { appearance as english } from '../en/appearance';
import type { Translation } from '../Translation';

/**
 * Keys such as marine or dark are identifiers and stay untranslated: looking up
 * settings_theme_names.system gives 'Tizim'.
 */
export const appearance: Translation<typeof english> = {
  appearance_accent_name: {
    andromeda: 'Andromeda',
    arctic: 'Arktika',
    azure: 'Azure',
    coral: 'Marjon',
    cosmos: 'Koinot',
    default: 'Verdane',
    flamingo: 'Flamingo',
    fluid: 'Oqim',
    galaxy: 'Galaktika',
    iris: 'Iris',
    marine: 'Dengiz',
    ocean: 'Okean',
    sky: 'Osmon',
  },
  appearance_confirm: "Qo'llash",
  appearance_description: "Hamyoningiz rangini tanlang. Sizdagi har bir TON Diamond o'z rangini qo'shadi.",
  appearance_title: "Ko'rinish",
  settings_theme_names: {
    blue: "To'q ko'k",
    dark: "Qorong'i",
    light: "Yorug'",
    system: 'Tizim',
  },
};
