/*
 * Keeps the last known state of the network and tells listeners when it changes. The first query
 * and the system's events both go through `change`, which drops repeats.
 */
import { addNetworkStateListener, getNetworkStateAsync, type NetworkState } from 'expo-network';
import { createListeners } from './listeners';

/** Whether the phone has a network; null while that isn't known yet. */
export type Connected = boolean | null;

export interface Reachability {
  readonly current: Connected;
  subscribe(listener: (connected: Connected) => void): () => void;
}

const listeners = createListeners<Connected>();
let current: Connected = null;

function change({ isConnected }: NetworkState): void {
  const connected = isConnected ?? null;
  if (connected !== current) {
    current = connected;
    listeners.notify(connected);
  }
}

addNetworkStateListener(change);
// If the query fails, `current` stays as it is until an event comes.
getNetworkStateAsync().then(change, () => {});

export const reachability: Reachability = {
  get current() {
    return current;
  },
  subscribe: listeners.subscribe,
};
