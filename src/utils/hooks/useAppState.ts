import { useSyncExternalStore } from 'react';
import { appState } from '@/platform/system/app-state';

export const useAppState = () => useSyncExternalStore(appState.subscribe, () => appState.current);
