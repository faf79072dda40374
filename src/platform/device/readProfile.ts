/*
 * Reads a phone's system and regional settings from the address, filling gaps from the browser's
 * languages.
 */
import type { DeviceProfile } from './types';

type AddressProfile = Pick<
  DeviceProfile,
  'os' | 'systemVersion' | 'languages' | 'region' | 'decimalSeparator' | 'groupingSeparator'
>;

/** The phone that the page's address asks for (`?os=ios&language=de&decimal=,`); the rest is the browser's. */
export function readProfile(address: URLSearchParams, languages: readonly string[]): AddressProfile {
  // Anything but "ios", a missing value included, means Android.
  const os = address.get('os') === 'ios' ? 'ios' : 'android';
  // The sample has enough digits to be grouped and a fraction, so both separators turn up: German
  // gives 1.234.567,8, hence "." and ",".
  const parts = new Intl.NumberFormat(languages[0]).formatToParts(1234567.8);
  const separator = (type: 'decimal' | 'group') => parts.find((part) => part.type === type)?.value ?? '';
  // `??` keeps an empty value from the address, so `grouping=` means no grouping separator. A
  // language without a region gets its likeliest one: "de" becomes "DE".
  return {
    os,
    systemVersion: os === 'ios' ? '18.5' : '35',
    languages: address.get('language')?.split(',') ?? languages,
    region: address.get('region') ?? new Intl.Locale(languages[0] ?? 'en').maximize().region ?? '',
    decimalSeparator: address.get('decimal') ?? separator('decimal'),
    groupingSeparator: address.get('grouping') ?? separator('group'),
  };
}
