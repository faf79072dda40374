import { useMemo } from 'react';
import { getChainName } from '@/utils/chain/chain-name';
import { isValidUrl } from '@/utils/links/urls';
import { useWallet } from '@/wallet/hooks/WalletContext';
import { vd } from '@/wallet/vd';
import {
  type AppConnection,
  type ConnectedApp,
  findApp,
  isOfSession,
  type RemoteConnection,
} from './records';
import { type ConnectedAppsState, getApps, useConnectedAppsStore } from './store';

export type OwnedConnection<Connection = AppConnection> = Connection & { walletIdentifier: string };

type ConnectedAppsData = Pick<ConnectedAppsState, 'connectedApps'>;

const none: ConnectedApp[] = [];

/** The current wallet's apps. */
export function useConnectedAppsList(): ConnectedApp[] {
  const wallet = useWallet();
  const apps = useConnectedAppsStore(({ connectedApps }) => wallet && getApps(connectedApps, wallet));
  return useMemo(() => (apps ? Object.values(apps) : none), [apps]);
}

/** The app that a page belongs to, on the current network. The address is the wallet's bounceable one. */
export function getConnectedAppByUrl(
  walletAddress: string,
  url: string,
  { connectedApps }: ConnectedAppsData,
): ConnectedApp | null {
  const app = findApp(connectedApps[getChainName(vd.wallet)][walletAddress] ?? {}, url);
  return app && isValidUrl(app.url) ? app : null;
}

export function findConnectedAppByUrl(url: string): ConnectedApp | null {
  const address = vd.wallet?.bounceableAddress;
  return address ? getConnectedAppByUrl(address, url, useConnectedAppsStore.getState()) : null;
}

/** Those of all wallets on all networks. */
export const getAllConnections = ({ connectedApps }: ConnectedAppsData): OwnedConnection[] =>
  [...vd.wallets.values()].flatMap((wallet) =>
    Object.values(getApps(connectedApps, wallet))
      .flatMap(({ connections }) => connections)
      .map((connection) => ({ ...connection, walletIdentifier: wallet.identifier })),
  );

/** The app of a remote session, unless it was disconnected. One link, used twice, makes two sessions for one app's id. */
export function findConnectedAppBySession({
  walletIdentifier,
  sessionKeyPair,
}: OwnedConnection<RemoteConnection>) {
  const wallet = vd.wallets.get(walletIdentifier);
  const apps = wallet ? Object.values(getApps(useConnectedAppsStore.getState().connectedApps, wallet)) : [];
  return apps.find(({ connections }) => connections.some(isOfSession(sessionKeyPair.publicKey)));
}
