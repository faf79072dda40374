/*
 * Turns the system's camera permission into a status that starts as asking and settles on allowed
 * or refused. A failed query counts as refused, so an error can't leave the page asking.
 */
import { useEffect, useState } from 'react';
import { cameraPermission } from '@/platform/views/qr-camera';

async function askForCamera() {
  const current = await cameraPermission.get();
  // The system's prompt is requested only while undecided; an earlier answer stands.
  const permission = current === 'undetermined' ? await cameraPermission.request() : current;
  return permission === 'granted';
}

/** Asks once, when the screen opens. */
export function useCameraPermission() {
  const [status, setStatus] = useState<'asking' | 'allowed' | 'refused'>('asking');

  useEffect(() => {
    askForCamera().then(
      (isGranted) => setStatus(isGranted ? 'allowed' : 'refused'),
      () => setStatus('refused'),
    );
  }, []);

  return status;
}
