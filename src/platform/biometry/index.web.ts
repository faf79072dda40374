/*
 * Answers from `playedBiometry`, read anew at each call, so a change there shows in the next
 * answer.
 */
import { playedBiometry } from '../window-device/playedBiometry';
import type { Biometry } from './types';

export const biometry: Biometry = {
  getSupportedTypes: async () => [...playedBiometry.types],
  isEnrolled: async () => playedBiometry.enrolled,
  authenticate: async () => playedBiometry.enrolled && playedBiometry.answer === 'accept',
};
