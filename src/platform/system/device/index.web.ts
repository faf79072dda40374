/*
 * Builds the browser's device profile at load, from the page's address, the browser's languages,
 * the local storage and the app's manifest. The profile is read first, because the build number
 * and `updatesItself` depend on its system.
 */
import { expo as manifest } from '../../../../app.json';
import { type Remember, readProfile } from './readProfile';
import type { DeviceProfile } from './types';

/** In the local storage, the only one that answers at once. */
const remember: Remember = (name, make) => {
  const key = `verdane-device-${name}`;
  // Only a missing entry is made anew; a kept empty string counts as an answer.
  const text = window.localStorage.getItem(key) ?? make();
  window.localStorage.setItem(key, text);
  return text;
};

const profile = readProfile(new URLSearchParams(window.location.search), navigator.languages, remember);

export const device: DeviceProfile = {
  ...profile,
  isTablet: false,
  hasPlatformServices: true,
  appVersion: manifest.version,
  buildNumber: profile.os === 'ios' ? manifest.ios.buildNumber : String(manifest.android.versionCode),
  updatesItself: profile.os === 'android',
  uniqueId: remember('id', () => crypto.randomUUID()),
  // As a getter, this leaves `Intl` alone until somebody asks for the time zone.
  get timeZone() {
    return Intl.DateTimeFormat().resolvedOptions().timeZone;
  },
  window: { width: window.innerWidth, height: window.innerHeight, pixelRatio: window.devicePixelRatio },
  safeArea: { top: 0, right: 0, bottom: 0, left: 0 },
  statusBarHeight: 0,
};
