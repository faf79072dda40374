import { useCallback, useEffect, useRef, useState } from 'react';
import { t } from '@/i18n/translator';
import { appState } from '@/platform/system/app-state';
import { toastPort, type UnlockedKeys, unlockPort } from '../ports';
import { vd } from '../vd';
import { useExternalState } from './useExternalState';

async function unlockVault(identifier = vd.walletForUnlock?.identifier): Promise<UnlockedKeys> {
  if (!identifier) throw new Error('No wallet to unlock');
  return unlockPort.get()(identifier);
}

const enableBiometry = (passcode: string) => vd.enableBiometry(passcode);
const disableBiometry = () => vd.disableBiometry();
const toggleLock = () => (vd.lockScreenEnabled ? vd.disableLock() : vd.enableLock());

/** The operation has the user confirm by biometry or passcode, and rejects when they cancel. */
export const useUnlockVault = () => unlockVault;

export function useLockSettings() {
  const lockScreenEnabled = useExternalState(vd.walletsStore, (store) => store.lockScreenEnabled);
  return { lockScreenEnabled, toggleLock };
}

/** The user may have enrolled a finger or face while the app was in the background. */
function useDetectedBiometry() {
  const [detected, setDetected] = useState({ type: vd.biometry.type, isAvailable: vd.biometry.isAvailable });
  useEffect(() => {
    let previous = appState.current;
    return appState.subscribe((state) => {
      if (previous === 'background' && state === 'active') {
        void vd.biometry.detectTypes().then(({ type, isAvailable }) => setDetected({ type, isAvailable }));
      }
      previous = state;
    });
  }, []);
  return detected;
}

export function useBiometrySettings() {
  const { type, isAvailable } = useDetectedBiometry();
  const isEnabled = useExternalState(vd.walletsStore, (store) => store.biometryEnabled);
  // Where the switch stands while a toggle runs.
  const [wanted, setWanted] = useState<boolean>();
  const isToggling = useRef(false);

  const toggleBiometry = useCallback(async () => {
    if (isToggling.current) return;
    isToggling.current = true;
    const wasEnabled = vd.biometryEnabled;
    setWanted(!wasEnabled);
    try {
      if (wasEnabled) await disableBiometry();
      else await enableBiometry((await unlockVault()).passcode);
    } catch {
      // Turning on mostly fails because the user cancels, and then the switch going back says enough.
      if (wasEnabled) toastPort.get().fail(t('security_disable_biometry_error'));
    }
    setWanted(undefined);
    isToggling.current = false;
  }, []);

  const isEnabledSwitch = wanted ?? isEnabled;
  return { isAvailable, isEnabled, isEnabledSwitch, type, enableBiometry, disableBiometry, toggleBiometry };
}
