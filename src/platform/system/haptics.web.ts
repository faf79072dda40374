/*
 * Records the requested kinds, in order, in an array shared with the window device.
 */
import { addToWindowDevice } from '../window-device/addToWindowDevice';
import type { HapticEngine, HapticKind } from './haptics';

const triggered: HapticKind[] = [];

addToWindowDevice({ haptics: triggered });

export const haptics: HapticEngine = {
  trigger(kind) {
    triggered.push(kind);
  },
};
