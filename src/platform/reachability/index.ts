/*
 * Keeps the last known network state and tells subscribers when it changes. The system's listener
 * and the first query both feed `change`.
 */
import { addNetworkStateListener, getNetworkStateAsync, type NetworkState } from 'expo-network';
import { createListeners } from '../listeners';
import type { Connected, Reachability } from './types';

const listeners = createListeners<Connected>();
let current: Connected = null;

function change({ isConnected }: NetworkState): void {
  // An undefined `isConnected` counts as not known; while `current` is still null, that notifies
  // no one.
  const connected = isConnected ?? null;
  if (connected !== current) {
    current = connected;
    listeners.notify(connected);
  }
}

addNetworkStateListener(change);
getNetworkStateAsync().then(change, () => {});

export const reachability: Reachability = {
  get current() {
    return current;
  },
  subscribe: listeners.subscribe,
};
