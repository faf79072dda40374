/*
 * Makes the played fingerprint settings, enrolled and accepting at first, and hands the same
 * object to `addToWindowDevice`.
 */
import { addToWindowDevice } from './register';
import { phoneSettings } from './settings';
import type { PlayedBiometry } from './types';

export const playedBiometry = phoneSettings<PlayedBiometry>('biometry', {
  types: ['fingerprint'],
  enrolled: true,
  answer: 'accept',
});

addToWindowDevice({ biometry: playedBiometry });
