import { useSyncExternalStore } from 'react';
import { reachability } from '@/platform/system/reachability';

/** Null while the phone doesn't know yet. */
export const useIsConnected = () => useSyncExternalStore(reachability.subscribe, () => reachability.current);
