import type { QRCamera } from 'qr/dom.js';

/** Reads codes from the computer's camera, if it has one and the browser lets us. */
export function watchVideo(video: HTMLVideoElement): { read(): Promise<string | undefined>; stop(): void } {
  let camera: QRCamera | undefined;
  let readFrame = async (): Promise<string | undefined> => undefined;
  let isStopped = false;

  async function start(): Promise<void> {
    const { QRCanvas, rearCamera } = await import('qr/dom.js');
    camera = await rearCamera(video);
    if (isStopped) {
      camera.stop();
      return;
    }
    const canvas = new QRCanvas();
    readFrame = async () => {
      const result = await camera?.readFrame(canvas);
      return typeof result === 'string' ? result : undefined;
    };
  }

  // Without a camera the scanner stays dark; codes can still be given as text.
  start().catch(() => {});
  return {
    read: () => readFrame(),
    stop() {
      isStopped = true;
      camera?.stop();
    },
  };
}
