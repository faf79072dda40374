/*
 * Plays a phone with strong biometry enrolled, a face on iOS and a fingerprint elsewhere, where
 * each authentication succeeds.
 */
import { playExpoModules } from '../expo-modules';
import { host } from '../host';
import { later } from '../runtime';

const FINGERPRINT = 1;
const FACE = 2;
const STRONG_BIOMETRY = 3;

playExpoModules({
  ExpoLocalAuthentication: {
    supportedAuthenticationTypesAsync: () => later(() => [host.platform === 'ios' ? FACE : FINGERPRINT]),
    getEnrolledLevelAsync: () => later(() => STRONG_BIOMETRY),
    authenticateAsync: () => later(() => ({ success: true })),
  },
});
