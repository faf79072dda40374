/*
 * Finds out whether the camera may be used, and keeps the answer as a status. The system's prompt
 * is requested only while the question is undecided.
 */
import { useEffect, useState } from 'react';
import { appState } from '@/platform/system/app-state';
import { cameraPermission } from '@/platform/views/qr-camera';

async function askForCamera() {
  const current = await cameraPermission.get();
  const permission = current === 'undetermined' ? await cameraPermission.request() : current;
  return permission === 'granted';
}

/** Asks once, when the screen opens. Whoever comes back from the settings may have allowed it there. */
export function useCameraPermission() {
  const [status, setStatus] = useState<'asking' | 'allowed' | 'refused'>('asking');

  useEffect(() => {
    askForCamera().then(
      (isGranted) => setStatus(isGranted ? 'allowed' : 'refused'),
      () => setStatus('refused'),
    );
    // Returned as the effect's cleanup. A check that fails counts as no news and leaves the status
    // as it is.
    return appState.subscribe(async (state) => {
      if (state === 'active' && (await cameraPermission.get().catch(() => null)) === 'granted')
        setStatus('allowed');
    });
  }, []);

  return status;
}
