import { useEffect, useRef } from 'react';

/** The signal aborts when the component goes. It is there once the component is mounted. */
export function useUnmountSignal() {
  const signal = useRef<AbortSignal>(undefined);
  useEffect(() => {
    const controller = new AbortController();
    signal.current = controller.signal;
    return () => controller.abort();
  }, []);
  return signal;
}
