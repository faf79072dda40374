/*
 * Puts together the device profile from the page's address, the browser, the app manifest and the
 * local storage. It does so once, when the module loads, so a window resized later keeps its first
 * measures here.
 */
import { expo as manifest } from '../../../app.json';
import { readProfile } from './readProfile';
import type { DeviceProfile } from './types';

const ID_KEY = 'verdane-device-id';

/** Kept in the local storage, the only one that answers at once. */
function readUniqueId(): string {
  // A stored id wins; a random one is made only when none is stored, and then stays the same
  // across reloads.
  const id = window.localStorage.getItem(ID_KEY) ?? crypto.randomUUID();
  window.localStorage.setItem(ID_KEY, id);
  return id;
}

const profile = readProfile(new URLSearchParams(window.location.search), navigator.languages);

export const device: DeviceProfile = {
  ...profile,
  isTablet: false,
  appVersion: manifest.version,
  buildNumber: profile.os === 'ios' ? manifest.ios.buildNumber : String(manifest.android.versionCode),
  uniqueId: readUniqueId(),
  timeZone: Intl.DateTimeFormat().resolvedOptions().timeZone,
  window: { width: window.innerWidth, height: window.innerHeight, pixelRatio: window.devicePixelRatio },
  safeArea: { top: 0, right: 0, bottom: 0, left: 0 },
  statusBarHeight: 0,
};
