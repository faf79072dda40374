/*
 * Forgets the launch before reloading, as the reload ends these scripts.
 */
import { forgetLaunch } from '../window-device/launch';
import type { RestartApp } from './restart';

export const restartApp: RestartApp = async () => {
  forgetLaunch();
  window.location.reload();
};
