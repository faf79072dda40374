import { useEffect, useRef } from 'react';
import { useLeave } from '@/navigation/open-requests';
import { useNavigation } from '@/navigation/useNavigation';
import { useEffectEvent } from '@/utils/hooks/useEffectEvent';

/**
 * Calls `onDismiss` once the sheet has gone, but not before the task given to the returned function has ended; it gets
 * the task's failure. A caller takes a dismissal for a refusal, which a message on its way is not. When `signal` aborts,
 * a sheet that has been given no task closes.
 */
export function useDismissal(onDismiss?: (failure?: unknown) => void, signal?: AbortSignal) {
  const nav = useNavigation();
  const leave = useLeave();
  const running = useRef<Promise<unknown>>(undefined);

  const dismiss = useEffectEvent(() => {
    Promise.resolve(running.current).then(
      () => onDismiss?.(),
      (failure) => onDismiss?.(failure),
    );
  });
  useEffect(() => () => dismiss(), []);

  const callOff = useEffectEvent(() => {
    if (!signal?.aborted || running.current) return;
    leave(false);
    nav.goBack();
  });
  useEffect(() => {
    callOff();
    signal?.addEventListener('abort', callOff);
    return () => signal?.removeEventListener('abort', callOff);
  }, [signal]);

  return (task: Promise<unknown>) => {
    running.current = task;
    return task;
  };
}
