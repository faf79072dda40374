/*
 * Shows the device's camera and hands the text of each QR code it reports to the reader, which
 * drops it while `onRead` is busy with an earlier one. Permission answers all pass through
 * `readPermission`.
 */
import { Camera, CameraView } from 'expo-camera';
import { type PermissionRequest, readPermission } from '@/platform/system/permission';
import { useReader } from './reader';
import type { QrCameraProps } from './types';

export const cameraPermission: PermissionRequest = {
  get: async () => readPermission(await Camera.getCameraPermissionsAsync()),
  request: async () => readPermission(await Camera.requestCameraPermissionsAsync()),
};

export function QrCamera({ onRead, torch = false, style }: QrCameraProps) {
  const reader = useReader(onRead);
  return (
    <CameraView
      style={style}
      enableTorch={torch}
      barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
      onBarcodeScanned={({ data }) => reader.read(data)}
    />
  );
}
