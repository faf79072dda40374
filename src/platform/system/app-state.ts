/*
 * Tells whether the app is active, inactive or in the background, on request and on each change
 * that React Native reports.
 */
import { AppState as NativeAppState } from 'react-native';

export type AppStateName = 'active' | 'background' | 'inactive';

export interface AppState {
  readonly current: AppStateName;
  subscribe(listener: (state: AppStateName) => void): () => void;
}

/**
 * Null and names outside the three, such as `unknown`, count as active.
 */
function nameOf(state: string | null): AppStateName {
  return state === 'background' || state === 'inactive' ? state : 'active';
}

export const appState: AppState = {
  get current() {
    return nameOf(NativeAppState.currentState);
  },
  subscribe(listener) {
    const subscription = NativeAppState.addEventListener('change', (state) => listener(nameOf(state)));
    return () => subscription.remove();
  },
};
