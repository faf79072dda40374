/*
 * Keeps the remote bridge open for the connections of all wallets, opening it anew when the store
 * or the wallets change, until stopped.
 */
import { vd } from '@/wallet/vd';
import { getAllConnections } from '../connected-apps/lookups';
import { connectedAppsReady, useConnectedAppsStore } from '../connected-apps/store';
import { postLeftovers } from './post';
import { TonConnectRemoteBridge } from './TonConnectRemoteBridge';

/** Hears the apps of all wallets until the returned function is called. */
export function serveConnectedApps(): () => void {
  let isStopped = false;
  const open = () => {
    // connectedAppsReady can't be unsubscribed from; without this check it could open the bridge
    // again after the stop.
    if (!isStopped) void TonConnectRemoteBridge.open(getAllConnections(useConnectedAppsStore.getState()));
  };
  const unsubscribers = [useConnectedAppsStore.subscribe(open), vd.walletsSnapshot.subscribe(open)];
  void connectedAppsReady.then(open);
  void postLeftovers();

  return () => {
    isStopped = true;
    for (const unsubscribe of unsubscribers) unsubscribe();
    TonConnectRemoteBridge.close();
  };
}
