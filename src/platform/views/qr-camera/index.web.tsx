/*
 * Plays the QR camera in a browser. Every 100 ms a timer looks for a text, first in the queue that
 * the window device's `scan` fills, then in the video's current frame, and gives it to the reader.
 * The queue and the torch's state belong to the module, so the window device reaches them without
 * a component.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { View } from 'react-native';
import { addToWindowDevice } from '@/platform/window-device/addToWindowDevice';
import { playPermission } from '@/platform/window-device/playPermission';
import { useReader } from './reader';
import type { QrCameraProps } from './types';
import { watchVideo } from './watchVideo';

const SCAN_INTERVAL_MS = 100;
const { settings, permission } = playPermission('camera');
const inView: { text: string; done: () => void }[] = [];
let isTorchOn = false;

addToWindowDevice({
  cameraPermission: settings,
  scan: (text) => new Promise((done) => inView.push({ text, done })),
  get torch() {
    return isTorchOn;
  },
});

export const cameraPermission = permission;

export function QrCamera({ onRead, torch = false, style }: QrCameraProps) {
  const video = useRef<HTMLVideoElement>(null);
  const reader = useReader(onRead);

  const look = useEffectEvent(async (readVideo: () => Promise<string | undefined>) => {
    // Comes before the queue is touched: a text taken out while the reader is busy would be lost.
    if (!reader.isArmed()) {
      return;
    }
    const scanned = inView.shift();
    const text = scanned?.text ?? (await readVideo());
    if (text !== undefined) {
      // Not awaited, so the promise of `scan` resolves once the text is handed over, even if
      // `onRead` is still at work.
      void reader.read(text);
      scanned?.done();
    }
  });

  useEffect(() => {
    if (!video.current) {
      return;
    }
    const camera = watchVideo(video.current);
    const timer = setInterval(() => look(camera.read), SCAN_INTERVAL_MS);
    return () => {
      clearInterval(timer);
      camera.stop();
    };
  }, []);

  useEffect(() => {
    isTorchOn = torch;
    return () => {
      isTorchOn = false;
    };
  }, [torch]);

  return (
    <View style={style}>
      <video ref={video} muted playsInline style={{ width: '100%', height: '100%', objectFit: 'cover' }} />
    </View>
  );
}
