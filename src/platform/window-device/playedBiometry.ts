/*
 * Importing this puts the biometry settings on `window.device`; fields assigned there are stored
 * and outlive a reload.
 */
import { addToWindowDevice } from './addToWindowDevice';
import { phoneSettings } from './phoneSettings';
import type { PlayedBiometry } from './types';

export const playedBiometry = phoneSettings<PlayedBiometry>('biometry', {
  types: ['fingerprint'],
  enrolled: true,
  answer: 'accept',
});

addToWindowDevice({ biometry: playedBiometry });
