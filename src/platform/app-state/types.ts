/**
 * Describes the app's state as a current value with a subscription to its changes.
 */
export type AppStateName = 'active' | 'background' | 'inactive';

export interface AppState {
  readonly current: AppStateName;
  subscribe(listener: (state: AppStateName) => void): () => void;
}
