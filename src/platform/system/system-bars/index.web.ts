/*
 * Shows the system bars' look on the window device, since a page has no such bars.
 */
import { addToWindowDevice } from '@/platform/window-device/addToWindowDevice';
import { createSystemBars } from './createSystemBars';
import type { SystemBarsLook } from './types';

const shown: SystemBarsLook = { statusBar: 'dark', navigationBar: { color: '#000000', buttons: 'light' } };

addToWindowDevice({ systemBars: shown });

/**
 * Writes into the object handed over above; a bar that the look doesn't name keeps its value.
 */
export const systemBars = createSystemBars((look) => Object.assign(shown, look));
