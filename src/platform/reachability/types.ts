/** Whether the phone has a network; null while that isn't known yet. */
export type Connected = boolean | null;

export interface Reachability {
  readonly current: Connected;
  subscribe(listener: (connected: Connected) => void): () => void;
}
