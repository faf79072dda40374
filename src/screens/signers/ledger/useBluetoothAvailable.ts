/*
 * Tells whether the search for a Ledger can start, from the adapter's state and, off iOS, from the
 * permissions. On iOS a powered-on adapter is enough; elsewhere a short delay is followed by a
 * check that requests what is missing. A second listener repeats only the check when the app
 * becomes active again, so returning from the settings brings no new request.
 */
import { useEffect, useState } from 'react';
import { t } from '@/i18n/translator';
import { alerts } from '@/platform/system/alerts';
import { appState } from '@/platform/system/app-state';
import { bluetooth } from '@/platform/system/bluetooth';
import type { BluetoothAccess, BluetoothPermission } from '@/platform/system/bluetooth/types';
import { links } from '@/platform/system/links';
import { isIOS } from '@/utils/appearance/scaling';

const ANDROID_DELAY_MS = 1000;
const permissions: BluetoothPermission[] = ['connect', 'scan', 'location'];

const showAlert = (name: 'permissions_alert' | 'powered_off_alert', openSettings: () => Promise<void>) =>
  alerts.show(t(`bluetooth.${name}.title`), t(`bluetooth.${name}.message`), [
    { text: t(`bluetooth.${name}.open_settings`), onPress: () => void openSettings().catch(() => {}) },
    { text: t(`bluetooth.${name}.cancel`), style: 'cancel' },
  ]);

const showBluetoothPermissionsAlert = () => showAlert('permissions_alert', links.openSettings);
const showBluetoothPoweredOffAlert = () => showAlert('powered_off_alert', bluetooth.openSettings);

/**
 * Other answers, undefined among them, don't count as missing.
 */
const isMissing = (access: BluetoothAccess | undefined) => access === 'denied' || access === 'blocked';

async function findMissingPermissions() {
  const access = await bluetooth.checkPermissions(permissions);
  // Answers are matched by position: 'granted', 'denied', 'granted' leaves just 'scan'.
  return permissions.filter((_, index) => isMissing(access[index]));
}

/** Whether every permission is there, after asking for those that aren't. */
export async function checkAndRequestAndroidBluetooth(): Promise<boolean> {
  const missing = await findMissingPermissions();
  if (missing.length === 0) return true;

  const answers = await bluetooth.requestPermissions(missing);
  // One refusal among the answers is enough for the alert and for false.
  if (!answers.some(isMissing)) return true;
  showBluetoothPermissionsAlert();
  return false;
}

/** Whether Ledgers can be looked for. Sends the user to the settings for what is missing. */
export function useBluetoothAvailable(): boolean {
  const [isAvailable, setAvailable] = useState(false);

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    // Shared with the app state listener, which has nothing to check while the adapter isn't on.
    let isOn = false;
    const stopWatching = bluetooth.watchState((state) => {
      // A check still waiting belongs to the previous state; left alone, it could ask for
      // permissions after the adapter went off.
      clearTimeout(timer);
      isOn = state === 'poweredOn';
      if (state === 'poweredOff') showBluetoothPoweredOffAlert();
      if (state === 'unauthorized' && isIOS) showBluetoothPermissionsAlert();
      if (!isOn) return;
      if (isIOS) return setAvailable(true);
      timer = setTimeout(() => {
        checkAndRequestAndroidBluetooth().then(setAvailable, () => setAvailable(false));
      }, ANDROID_DELAY_MS);
    });
    // Whoever comes back from the settings may have allowed it there. An iPhone tells that as the adapter's state.
    const stopFollowing = appState.subscribe(async (state) => {
      if (isIOS || !isOn || state !== 'active') return;
      // A failed check counts as everything missing, so it can't make Bluetooth available.
      const missing = await findMissingPermissions().catch(() => permissions);
      if (missing.length === 0) setAvailable(true);
    });
    // Clearing the timer keeps a sheet that closes within the delay from asking for permissions.
    return () => {
      clearTimeout(timer);
      stopWatching();
      stopFollowing();
    };
  }, []);
  return isAvailable;
}
