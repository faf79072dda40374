/*
 * Checks which translation key each biometry type and grammatical form leads to, without real
 * translations.
 */
import { device } from '@/platform/system/device';
import { getBiometryName } from './getBiometryName';

// A plain mutable object, so that each row can set its own os before the call.
jest.mock('@/platform/system/device', () => ({ device: { os: 'ios' } }));
// Returning the key makes the chosen key visible in the result, which is why the capitalized row
// expects 'Biometry.default'.
jest.mock('./translator', () => ({ t: (key: string) => key }));

// Rows with two cases set pin down which one wins.
test.each([
  ['ios', 'fingerprint', {}, 'biometry.ios.fingerprint'],
  ['android', 'fingerprint', { accusative: true }, 'biometry.android.fingerprint'],
  [
    'android',
    'face_recognition',
    { accusative: true, genitive: true },
    'biometry.android.face_recognition_genitive',
  ],
  [
    'ios',
    'face_recognition',
    { genitive: true, instrumental: true },
    'biometry.ios.face_recognition_instrumental',
  ],
  ['ios', 'both', { genitive: true, accusative: true }, 'biometry.default_accusative'],
  ['ios', 'none', { genitive: true }, 'biometry.default_genitive'],
  ['ios', 'none', { instrumental: true, accusative: true }, 'biometry.default_instrumental'],
  ['ios', 'both', { capitalized: true }, 'Biometry.default'],
] as const)('on %s, %s in the form %j is called %s', (os, type, form, name) => {
  device.os = os;
  expect(getBiometryName(type, form)).toBe(name);
});
