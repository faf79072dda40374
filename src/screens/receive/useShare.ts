import { useEffect, useRef } from 'react';
import { shareText } from '@/platform/system/share';

const SHARE_DELAY_MS = 1000;

/** Opens the share sheet a second after a press; further presses in that second open no other. */
export function useShare(text: string) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  return () => {
    timer.current ??= setTimeout(() => {
      timer.current = undefined;
      shareText(text).catch(() => {});
    }, SHARE_DELAY_MS);
  };
}
