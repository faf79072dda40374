/*
 * Answers from the biometry played on the window device, read anew on each call; authentication
 * needs both enrolment and the answer `accept`.
 */
import { playedBiometry } from '../window-device/playedBiometry';
import type { BiometricAuth } from './biometry';

export const biometry: BiometricAuth = {
  getSupportedTypes: async () => [...playedBiometry.types],
  isEnrolled: async () => playedBiometry.enrolled,
  authenticate: async () => playedBiometry.enrolled && playedBiometry.answer === 'accept',
};
