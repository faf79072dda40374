/*
 * Gives a component the app state and renders it again on changes.
 */
import { useSyncExternalStore } from 'react';
import { appState } from '@/platform/app-state';

export const useAppState = () => useSyncExternalStore(appState.subscribe, () => appState.current);
