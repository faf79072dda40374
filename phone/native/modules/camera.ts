import { playExpoModules } from '../expo-modules';
import { host } from '../host';
import { grant } from '../permission';
import { views } from '../views';

playExpoModules({
  ExpoCamera: {
    getCameraPermissionsAsync: grant,
    requestCameraPermissionsAsync: grant,
    ViewPrototypes: {},
  },
});

/** Holds a QR code in front of the camera; false while the app uses none. */
export function scan(text: string): boolean {
  const camera = [...views.values()].findLast(
    ({ isMounted, fiber }) => isMounted && fiber?.memoizedProps.onBarcodeScanned,
  );
  if (!camera) return false;
  const read = camera.fiber?.memoizedProps.onBarcodeScanned as (event: object) => void;
  host.post(() => read({ nativeEvent: { type: 'qr', data: text } }));
  return true;
}
