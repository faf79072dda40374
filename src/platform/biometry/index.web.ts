import { addToWindowDevice } from '../window-device';
import type { PlayedBiometry } from '../window-device/types';
import type { Biometry } from './types';

const played: PlayedBiometry = { types: ['fingerprint'], enrolled: true, answer: 'accept' };

addToWindowDevice({ biometry: played });

export const biometry: Biometry = {
  getSupportedTypes: async () => [...played.types],
  isEnrolled: async () => played.enrolled,
  authenticate: async () => played.enrolled && played.answer === 'accept',
};
