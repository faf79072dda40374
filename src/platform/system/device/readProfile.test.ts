/*
 * Feeds addresses and browser languages to `readProfile` and compares the profiles that come out,
 * first without a memory and then with one that lasts over several starts.
 */
import { readProfile } from './readProfile';

test.each([
  [
    'the browser poses as an Android phone with its own settings',
    '',
    ['de-DE', 'en'],
    {
      os: 'android',
      languages: ['de-DE', 'en'],
      region: 'DE',
      decimalSeparator: ',',
      groupingSeparator: '.',
    },
  ],
  [
    'a browser without a region has the likely one of its language',
    '',
    ['ru'],
    { region: 'RU', decimalSeparator: ',' },
  ],
  [
    'the address decides over the browser',
    'os=ios&language=zh-Hans,en&region=SG&decimal=.&grouping=%20',
    ['de-DE'],
    { os: 'ios', languages: ['zh-Hans', 'en'], region: 'SG', decimalSeparator: '.', groupingSeparator: ' ' },
  ],
])('%s', (_, address, languages, profile) => {
  // Fields that a row leaves out aren't compared: the "ru" row says nothing of the system.
  expect(readProfile(new URLSearchParams(address), languages)).toMatchObject(profile);
});

test('what is remembered for one language holds neither for another nor over the address', () => {
  const kept: Record<string, string> = {};
  const remember = (key: string, make: () => string) => {
    kept[key] ??= make();
    return kept[key];
  };
  const readDecimal = (address: string, language: string) =>
    readProfile(new URLSearchParams(address), [language], remember).decimalSeparator;
  // The first start takes "." from the address and keeps nothing, so the second still finds ","
  // for German. English has a key of its own and gets ".", which the last address overrules.
  const starts = [
    ['decimal=.', 'de'],
    ['', 'de'],
    ['', 'en'],
    ['decimal=,', 'en'],
  ];
  expect(starts.map(([address, language]) => readDecimal(address, language))).toEqual(['.', ',', '.', ',']);
});
