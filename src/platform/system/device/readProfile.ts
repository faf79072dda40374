import type { DeviceProfile } from './types';

type AddressProfile = Pick<
  DeviceProfile,
  'os' | 'systemVersion' | 'languages' | 'region' | 'decimalSeparator' | 'groupingSeparator'
>;

/** Gives the text that is kept under the key, or makes and keeps it. */
export type Remember = (key: string, make: () => string) => string;

function findSeparator(language: string, type: 'decimal' | 'group') {
  const parts = new Intl.NumberFormat(language).formatToParts(1234567.8);
  return parts.find((part) => part.type === type)?.value ?? '';
}

/** The phone that the page's address asks for (`?os=ios&language=de&decimal=,`); the rest is the browser's. */
export function readProfile(
  address: URLSearchParams,
  languages: readonly string[],
  remember: Remember = (_, make) => make(),
): AddressProfile {
  const os = address.get('os') === 'ios' ? 'ios' : 'android';
  const [language = 'en'] = languages;
  // A page's first use of `Intl` loads the browser's locale data, which would take a tenth of every start.
  const read = (name: string, find: () => string) =>
    address.get(name) ?? remember(`${name}-${language}`, find);
  return {
    os,
    systemVersion: os === 'ios' ? '18.5' : '35',
    languages: address.get('language')?.split(',') ?? languages,
    region: read('region', () => new Intl.Locale(language).maximize().region ?? ''),
    decimalSeparator: read('decimal', () => findSeparator(language, 'decimal')),
    groupingSeparator: read('grouping', () => findSeparator(language, 'group')),
  };
}
