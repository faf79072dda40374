/*
 * Counts the calls instead of leaving the page; the window device shows the count.
 */
import { addToWindowDevice } from '../window-device/addToWindowDevice';
import type { Minimizer } from './minimizer';

let minimized = 0;

addToWindowDevice({
  get minimized() {
    return minimized;
  },
});

export const minimizer: Minimizer = {
  goBack() {
    minimized += 1;
  },
};
