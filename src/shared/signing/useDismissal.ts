import { useEffect, useRef } from 'react';
import { useEffectEvent } from '@/utils/hooks/useEffectEvent';

/**
 * Calls `onDismiss` once the sheet has gone, but not before the task given to the returned function has ended; it gets
 * the task's failure. A caller takes a dismissal for a refusal, which a message on its way is not.
 */
export function useDismissal(onDismiss?: (failure?: unknown) => void) {
  const running = useRef<Promise<unknown>>(undefined);

  const dismiss = useEffectEvent(() => {
    Promise.resolve(running.current).then(
      () => onDismiss?.(),
      (failure) => onDismiss?.(failure),
    );
  });
  useEffect(() => () => dismiss(), []);

  return (task: Promise<unknown>) => {
    running.current = task;
    return task;
  };
}
