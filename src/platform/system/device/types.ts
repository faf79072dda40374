export type OperatingSystem = 'android' | 'ios';

export interface SafeAreaInsets {
  top: number;
  right: number;
  bottom: number;
  left: number;
}

/**
 * Facts about the phone, read once when the app starts. With the separators of another region, an amount that the user
 * has typed or read would become another one.
 */
export interface DeviceProfile {
  os: OperatingSystem;
  isTablet: boolean;
  /** False on an Android phone without Google Play services: it has neither their push messages nor their store. */
  hasPlatformServices: boolean;
  systemVersion: string;
  appVersion: string;
  buildNumber: string;
  /** True in Android builds that no store updates. */
  updatesItself: boolean;
  /** Stays the same for as long as the app is installed. */
  uniqueId: string;
  /** Preferred language tags, the most wanted first. */
  languages: readonly string[];
  region: string;
  timeZone: string;
  decimalSeparator: string;
  groupingSeparator: string;
  window: { width: number; height: number; pixelRatio: number };
  safeArea: SafeAreaInsets;
  statusBarHeight: number;
}
