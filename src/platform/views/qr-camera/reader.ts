import { useRef } from 'react';
import type { QrCameraProps } from './types';

export interface Reader {
  isArmed(): boolean;
  read(text: string): Promise<void>;
}

/** Hands on one code at a time and stays deaf until the screen has dealt with it. */
export function useReader(onRead: QrCameraProps['onRead']): Reader {
  const isReading = useRef(false);
  return {
    isArmed: () => !isReading.current,
    async read(text) {
      if (isReading.current) {
        return;
      }
      isReading.current = true;
      try {
        await onRead(text);
      } finally {
        isReading.current = false;
      }
    },
  };
}
