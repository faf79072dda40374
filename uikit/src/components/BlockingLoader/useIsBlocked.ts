/*
 * Lets a component follow `BlockingLoader`, rendering again when its snapshot changes.
 */
import { useSyncExternalStore } from 'react';
import { BlockingLoader } from './BlockingLoader';

export function useIsBlocked() {
  return useSyncExternalStore(BlockingLoader.subscribe, BlockingLoader.getSnapshot);
}
