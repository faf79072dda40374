import { useEffect } from 'react';
import { useEffectEvent } from '@/utils/hooks/useEffectEvent';
import { useAppSelector } from './hooks';

/** For background tasks: runs the task once the first screen stands, so that its code can come then. */
export function useAfterStart(task: () => Promise<unknown>): void {
  const isSettled = useAppSelector(({ main }) => main.isMainStackInited);
  const run = useEffectEvent(task);
  useEffect(() => {
    // What a task fetches is fetched again when its screen opens.
    if (isSettled) run().catch(() => {});
  }, [isSettled]);
}
