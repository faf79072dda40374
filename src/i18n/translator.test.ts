/**
 * Tests how the app picks its language, loads the table and stores the user's choice. Each case
 * calls `start`, which loads the modules anew with a mocked device and storage, so no locale or
 * table carries over. Only `written` outlives a case: it gathers what the mocked storage has
 * saved.
 */
const written: string[] = [];

/** Loads the translator as a fresh start of the app does. */
function start(languages: string[], choice?: string) {
  jest.resetModules();
  // `doMock` isn't hoisted, so it can use the arguments, but it must come before the `require`
  // calls below.
  jest.doMock('@/platform/system/device', () => ({ device: { languages } }));
  jest.doMock('@/platform/system/storage', () => ({
    storage: {
      getItem: async () => choice && JSON.stringify({ state: { selectedLanguage: choice }, version: 0 }),
      async setItem(_key: string, document: string) {
        // The delay lets the last test tell a choice that waits for storage from one that doesn't.
        await new Promise((resolve) => setTimeout(resolve, 5));
        written.push(document);
      },
    },
  }));
  return {
    ...(require('./translator') as typeof import('./translator')),
    ...(require('./locales') as typeof import('./locales')),
    ...(require('./useSelectedLanguageStore') as typeof import('./useSelectedLanguageStore')),
  };
}

// The device's order decides, not that of the supported list: `uk-UA` before `ru` gives `uk`,
// though `ru` is listed first.
test.each([
  [['zh-CN'], 'zh-Hans'],
  [['zh-Hans-HK'], 'zh-Hans'],
  [['zh-TW', 'es-MX'], 'es'],
  [['de-DE', 'uk-UA', 'ru'], 'uk'],
  [['en-GB', 'ru-RU'], 'en'],
  [['de-DE'], 'fallback'],
  [[], 'fallback'],
])('a device set to %j reads %s', (device, locale) => {
  const { detectLocale } = start(device);
  expect(detectLocale(['ru', 'en', 'zh-Hans', 'uk', 'es'], 'fallback')).toBe(locale);
});

test.each([
  ['what the device reads', 'system', null, 'ru'],
  ['what the device reads, without a stored choice', undefined, null, 'ru'],
  ['the stored choice', 'es', null, 'es'],
  ['the language that is given', 'es', 'tr', 'tr'],
  ['a language without a table', 'fa', null, 'fa'],
  ['English when the table can’t be loaded', 'uk', null, 'en'],
])('starts in %s', async (_case, choice, override, locale) => {
  const { getLocale, i18n, loadLanguage } = start(['ru-RU'], choice);
  // Tables load on demand, so a mock set after `start` still takes effect.
  jest.doMock('./uk', () => {
    throw new Error('No network');
  });
  await loadLanguage(override);
  expect(getLocale()).toBe(locale);
  expect(Object.keys(i18n.tables)).toEqual(['en', ...(['en', 'fa'].includes(locale) ? [] : [locale])]);
});

test('a repeated call follows a change of language', () => {
  const { t, i18n } = start(['en']);
  i18n.tables.es = { cancel: 'Cancelar' };

  expect(t('cancel')).toBe('Cancel');
  // Key and values stay the same here, so only the comparison of locales in `t` prevents the
  // remembered "Cancel".
  i18n.locale = 'es';
  expect(t('cancel')).toBe('Cancelar');
});

test('a choice counts as made when it is stored', async () => {
  const { useSelectedLanguageStore } = start(['en']);
  await useSelectedLanguageStore.getState().actions.setSelectedLanguage('id');
  expect(written.map((document) => JSON.parse(document).state)).toEqual([{ selectedLanguage: 'id' }]);
});
