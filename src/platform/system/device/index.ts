import { nativeApplicationVersion, nativeBuildVersion } from 'expo-application';
import Constants from 'expo-constants';
import { randomUUID } from 'expo-crypto';
import { DeviceType, deviceType } from 'expo-device';
import { getCalendars, getLocales } from 'expo-localization';
import { SQLiteStorage } from 'expo-sqlite/kv-store';
import { Dimensions, NativeModules, Platform } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';
import type { DeviceProfile } from './types';

/** A number of our own: what the systems offer changes with a new signing key or another app of ours. */
function readUniqueId(): string {
  const identity = new SQLiteStorage('Identity');
  const known = identity.getItemSync('uniqueId');
  if (known) {
    return known;
  }
  const created = randomUUID();
  try {
    identity.setItemSync('uniqueId', created);
  } catch {
    // A full disk must not keep the app from starting; the next start tries again.
  }
  return created;
}

const [locale] = getLocales();
const { width, height, scale } = Dimensions.get('window');

export const device: DeviceProfile = {
  os: Platform.OS === 'ios' ? 'ios' : 'android',
  isTablet: deviceType === DeviceType.TABLET,
  // Asks the native half of react-native-device-info: its script would add 29 KB to the start for this one answer.
  hasPlatformServices: Platform.OS !== 'android' || NativeModules.RNDeviceInfo?.hasGmsSync() !== false,
  systemVersion: String(Platform.Version),
  appVersion: nativeApplicationVersion ?? Constants.expoConfig?.version ?? '',
  buildNumber: nativeBuildVersion ?? '',
  updatesItself: Platform.OS === 'android' && Constants.expoConfig?.extra?.checkForUpdates === true,
  uniqueId: readUniqueId(),
  languages: getLocales().map((entry) => entry.languageTag),
  region: locale.regionCode ?? '',
  timeZone: getCalendars()[0].timeZone ?? 'UTC',
  decimalSeparator: locale.decimalSeparator ?? '.',
  groupingSeparator: locale.digitGroupingSeparator ?? ',',
  window: { width, height, pixelRatio: scale },
  safeArea: initialWindowMetrics?.insets ?? { top: 0, right: 0, bottom: 0, left: 0 },
  statusBarHeight: Constants.statusBarHeight,
};
