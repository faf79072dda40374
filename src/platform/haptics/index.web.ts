/*
 * Records the feedback instead of playing it: the window device holds this very array, in order of
 * triggering.
 */
import { addToWindowDevice } from '../window-device/addToWindowDevice';
import type { HapticKind, Haptics } from './types';

const triggered: HapticKind[] = [];

addToWindowDevice({ haptics: triggered });

export const haptics: Haptics = {
  trigger(kind) {
    triggered.push(kind);
  },
};
